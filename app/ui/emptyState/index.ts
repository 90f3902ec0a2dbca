export { EmptyState, failureText, type EmptyStateProps } from './EmptyState';
