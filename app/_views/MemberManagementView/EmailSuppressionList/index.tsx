export { EmailSuppressionList as default } from './EmailSuppressionList'
