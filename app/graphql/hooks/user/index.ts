export * from './mutations'
export * from './query'
export { useVideoChatUpdatedSubscription } from './subscriptions/useVideoChatUpdatedSubscription'
