export { ScanPage as default } from '@/ui/scanner';
