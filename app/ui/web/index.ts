export { papers, chosenPaper, type Paper } from './papers';
export { WebPage, type WebPageHandle } from './WebPage';
