export { MarkAllReadType, useMarkAllRead } from './mutations/useMarkAllRead'
export { useSendPostViewsReport } from './mutations/useSendPostViewsReport'
export { useUploadFileWithProgress } from './mutations/useUploadFileWithProgress'
export { useCommentLikes } from './query/useCommentLikes'
export { useCommentUnreads } from './query/useCommentUnreads'
export { useCommentViews } from './query/useCommentViews'
export { useCommentViewsAndUnreads } from './query/useCommentViewsAndUnreads'
export { useLazyPost } from './query/useLazyPost'
export { type PostDetails, usePost } from './query/usePost'
export { usePostLikes } from './query/usePostLikes'
export { usePostUnreads } from './query/usePostUnreads'
export { usePostViews } from './query/usePostViews'
export { usePostViewsAndUnreads } from './query/usePostViewsAndUnreads'
export { usePrerequisites } from './query/usePrerequisites'
export {
  useAllPostsReadHomefeedSubscriptions,
  useAllPostsReadRoomSubscriptions,
  usePostPublishedInHomefeedSubscription,
  usePostPublishedInRoomSubscription,
  usePostPublishedSubscription,
  useRecurringEventsDoneProcessing,
  useScormCompletedSubscription,
} from './subscriptions/postsSubscriptionHooksIndex'
