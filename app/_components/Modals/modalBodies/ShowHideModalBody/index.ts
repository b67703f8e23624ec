export { ShowHideModalBody, ShowHideModalBody as default } from './ShowHideModalBody'
