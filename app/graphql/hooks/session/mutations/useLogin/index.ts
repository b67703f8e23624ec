export { useLogin } from './useLogin'
