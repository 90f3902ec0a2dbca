export { WebPage as default } from '@/ui/web';
