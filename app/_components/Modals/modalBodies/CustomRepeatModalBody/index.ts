export { CustomRepeatModalBody, CustomRepeatModalBody as default } from './CustomRepeatModalBody'
