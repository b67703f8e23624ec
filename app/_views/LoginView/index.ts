export { LoginView as default } from './LoginView'
