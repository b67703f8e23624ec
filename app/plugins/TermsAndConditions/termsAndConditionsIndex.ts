export { TermsAndConditions } from './TermsAndConditions'
export { TermsAndConditionsSettings } from './TermsAndConditionsSettings'
