export { LoginForm, LoginForm as default } from './LoginForm'
