export { SendResetPasswordRequestForm, SendResetPasswordRequestForm as default } from './SendResetPasswordRequestForm'
