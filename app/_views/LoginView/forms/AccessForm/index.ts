export { AccessForm, AccessForm as default } from './AccessForm'
