export { DELETE_SUPPRESSION_EMAIL_LIST } from './deleteSuppressionEmailList'
export { GET_SUPPRESSION_EMAIL_LIST } from './getSuppressionEmailList'
