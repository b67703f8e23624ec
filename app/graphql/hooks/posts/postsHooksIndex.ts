export { useAdminCheckInUser } from './mutations/useAdminCheckInUser'
export { useAdminSetViewerInput } from './mutations/useAdminSetViewerInput'
export { useApprovePost } from './mutations/useApprovePost'
export { useArchivePost } from './mutations/useArchivePost'
export { useBookmarkPost } from './mutations/useBookmarkPost'
export { useCancelScheduledPost } from './mutations/useCancelScheduledPost'
export { useClonePost } from './mutations/useClonePost'
export { useCreatePostCommentDraft } from './mutations/useCreatePostCommentDraft'
export { useCreatePostDraft } from './mutations/useCreatePostDraft'
export { useCreatePrivatePostDraft } from './mutations/useCreatePrivatePostDraft'
export { useDeletePost } from './mutations/useDeletePost'
export { useDeletePostComment } from './mutations/useDeletePostComment'
export { useDisableComments } from './mutations/useDisableComments'
export { useEnableComments } from './mutations/useEnableComments'
export { useFeaturePost } from './mutations/useFeaturePost'
export { useLikeComment } from './mutations/useLikeComment'
export { useLikePost } from './mutations/useLikePost'
export { MarkAllReadType, useMarkAllRead } from './mutations/useMarkAllRead'
export { usePublishPost } from './mutations/usePublishPost'
export { usePublishPostComment } from './mutations/usePublishPostComment'
export { usePublishPostFormField } from './mutations/usePublishPostFormField'
export { usePublishPrivatePost } from './mutations/usePublishPrivatePost'
export { useSavePostCommentDraft } from './mutations/useSavePostCommentDraft'
export { useSendPostViewsReport } from './mutations/useSendPostViewsReport'
export { useSendViewerInputReport } from './mutations/useSendViewerInputReport'
export { ATTENDING, getSeatsRemaining, useSetViewerInput } from './mutations/useSetViewerInput'
export { useSubscribeToPost } from './mutations/useSubscribeToPost'
export { useUnArchivePost } from './mutations/useUnArchivePost'
export { useUnBookmarkPost } from './mutations/useUnBookmarkPost'
export { useUnFeaturePost } from './mutations/useUnFeaturePost'
export { useUnlikeComment } from './mutations/useUnlikeComment'
export { useUnlikePost } from './mutations/useUnlikePost'
export { useUnsubscribeFromPost } from './mutations/useUnsubscribeFromPost'
export { useUpdatePostDraft } from './mutations/useUpdatePostDraft'
export { useUpdatePrivatePostDraft } from './mutations/useUpdatePrivatePostDraft'
export { useUploadFileWithProgress } from './mutations/useUploadFileWithProgress'
export {
  GlobalCommentsDataContextProvider,
  usePostComments,
  usePostCommentsStore,
} from './query/postComments/GlobalCommentsDataContext'
export type { CommentNode, PostComment } from './query/postComments/thread'
export { useCommentLikes } from './query/useCommentLikes'
export { useCommentUnreads } from './query/useCommentUnreads'
export { useCommentViews } from './query/useCommentViews'
export { useCommentViewsAndUnreads } from './query/useCommentViewsAndUnreads'
export { useCommentViewsCount } from './query/useCommentViewsCount'
export { useLazyPost } from './query/useLazyPost'
export { useMultiAppWhoViewed } from './query/useMultiAppWhoViewed'
export { type PostDetails, usePost } from './query/usePost'
export { usePostLikes } from './query/usePostLikes'
export { usePostTranslation } from './query/usePostTranslation'
export { usePostUnreads } from './query/usePostUnreads'
export { usePostViewerInputStats } from './query/usePostViewerInputStats'
export { usePostViews } from './query/usePostViews'
export { usePostViewsAndUnreads } from './query/usePostViewsAndUnreads'
export { usePostViewsCount } from './query/usePostViewsCount'
export { usePrerequisites } from './query/usePrerequisites'
export type { ResponseFilter, ViewerInputStats, ViewerInputStatsUser } from './query/viewerInputStats'
export {
  useAllPostsReadHomefeedSubscriptions,
  useAllPostsReadRoomSubscriptions,
  usePostCommentPublishedSubscription,
  usePostPublishedInHomefeedSubscription,
  usePostPublishedInRoomSubscription,
  usePostPublishedSubscription,
  useRecurringEventsDoneProcessing,
  useScormCompletedSubscription,
} from './subscriptions/postsSubscriptionHooksIndex'
