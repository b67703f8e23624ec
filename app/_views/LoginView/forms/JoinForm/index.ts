export { JoinForm, JoinForm as default } from './JoinForm'
