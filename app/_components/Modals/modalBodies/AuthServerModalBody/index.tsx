export { AuthServerModalBody as default } from './AuthServerModalBody'
