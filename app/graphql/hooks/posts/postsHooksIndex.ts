export { useArchivePost } from './mutations/useArchivePost'
export { useBookmarkPost } from './mutations/useBookmarkPost'
export { useDisableComments } from './mutations/useDisableComments'
export { useEnableComments } from './mutations/useEnableComments'
export { useFeaturePost } from './mutations/useFeaturePost'
export { useLikePost } from './mutations/useLikePost'
export { MarkAllReadType, useMarkAllRead } from './mutations/useMarkAllRead'
export { useSendPostViewsReport } from './mutations/useSendPostViewsReport'
export { useSubscribeToPost } from './mutations/useSubscribeToPost'
export { useUnArchivePost } from './mutations/useUnArchivePost'
export { useUnBookmarkPost } from './mutations/useUnBookmarkPost'
export { useUnFeaturePost } from './mutations/useUnFeaturePost'
export { useUnlikePost } from './mutations/useUnlikePost'
export { useUnsubscribeFromPost } from './mutations/useUnsubscribeFromPost'
export { useUploadFileWithProgress } from './mutations/useUploadFileWithProgress'
export { useCommentLikes } from './query/useCommentLikes'
export { useCommentUnreads } from './query/useCommentUnreads'
export { useCommentViews } from './query/useCommentViews'
export { useCommentViewsAndUnreads } from './query/useCommentViewsAndUnreads'
export { useCommentViewsCount } from './query/useCommentViewsCount'
export { useLazyPost } from './query/useLazyPost'
export { useMultiAppWhoViewed } from './query/useMultiAppWhoViewed'
export { type PostDetails, usePost } from './query/usePost'
export { usePostLikes } from './query/usePostLikes'
export { usePostUnreads } from './query/usePostUnreads'
export { usePostViews } from './query/usePostViews'
export { usePostViewsAndUnreads } from './query/usePostViewsAndUnreads'
export { usePostViewsCount } from './query/usePostViewsCount'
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
