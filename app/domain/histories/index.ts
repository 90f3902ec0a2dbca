export { isNews } from './news';
export { paymentLabel } from './payments';
