export { ATTACHMENT_DONE_PROCESSING } from './attachmentDoneProcessing'
