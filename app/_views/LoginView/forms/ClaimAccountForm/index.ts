export { ClaimAccountForm, ClaimAccountForm as default } from './ClaimAccountForm'
