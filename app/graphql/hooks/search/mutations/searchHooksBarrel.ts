export { ReindexType, useReindexIndividual } from './useReindexIndividual'
export { useSubscribeToSearch } from './useSubscribeToSearch'
export { useUnsubscribeFromSearch } from './useUnsubscribeFromSearch'
