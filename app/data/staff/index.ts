export { setPassword } from './password';
