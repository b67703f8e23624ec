export { useAttachmentDoneProcessingSubscription } from './useAttachmentDoneProcessingSubscription'
export { useProcessingVideo } from './useProcessingVideo'
