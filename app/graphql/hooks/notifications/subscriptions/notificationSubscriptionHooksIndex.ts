export { useNotificationListHasBeenRead } from './useNotificationListHasBeenRead'
export { useNotificationListHasNewPost } from './useNotificationListHasNewPost'
export { useNotifyUserSubscription } from './useNotifyUserSubscription'
