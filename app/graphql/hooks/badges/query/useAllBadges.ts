import { GET_ALL_BADGES } from '~/graphql/gql/src/badges/query/getAllBadges'
import { useFreshRead } from '~/graphql/polyfill/useFreshRead'

/** Every badge of the tenant. */
export const useAllBadges = () => useFreshRead(GET_ALL_BADGES, 'getAllBadges')
