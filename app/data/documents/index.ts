export { readFormNumbers, readForms } from './forms';
export { downloadBatch, downloadDocuments, issueDocuments, type Issuing } from './issue';
export { findDocuments } from './requests';
export { changeDocument, createDocument, voidDocuments } from './write';
