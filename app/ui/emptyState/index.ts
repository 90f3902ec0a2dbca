export { EmptyState, failureText } from './EmptyState';
