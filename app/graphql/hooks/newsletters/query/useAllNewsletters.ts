import { GET_ALL_NEWSLETTERS } from '~/graphql/gql/src/newsletters/query/getAllNewsletters'
import { useFreshRead } from '~/graphql/polyfill/useFreshRead'

/** Every newsletter of the tenant, for administrators. */
export const useAllNewsletters = () => useFreshRead(GET_ALL_NEWSLETTERS, 'getAllNewsletters')
