export { useAddSubscription } from './mutations/useAddSubscription'
export type { FollowOptions } from './mutations/useFollowChange'
export { useRemoveSubscription } from './mutations/useRemoveSubscription'
export { type Subscriptions, useSubscriptions } from './query/useSubscriptions'
