export { ADD_SUBSCRIPTION } from './mutation/addSubscription'
export { REMOVE_SUBSCRIPTION } from './mutation/removeSubscription'
export { GET_SUBSCRIPTIONS } from './query/getSubscriptions'
