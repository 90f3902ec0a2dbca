export { areUpToDate, inBackground } from './background';
export { readBatches, readProgress, readSeatlessForms, type BatchProgress } from './batches';
export { readFormNumbers, readForms } from './forms';
export { copyDocument, renewElsewhere, repriceDocuments, type PricedTicket } from './follow';
export { downloadBatch, downloadDocuments, issueDocuments, type Issuing } from './issue';
export { findDocuments } from './requests';
export { makeBatch } from './makeBatch';
export { changeDocument, createDocument, told, voidDocuments } from './write';
