export { useAttachmentDoneProcessingSubscription } from './useAttachmentDoneProcessingSubscription'
