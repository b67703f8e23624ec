export { NewPasswordForm, NewPasswordForm as default } from './NewPasswordForm'
