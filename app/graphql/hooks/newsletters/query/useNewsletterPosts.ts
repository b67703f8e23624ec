import { GET_NEWSLETTER_POSTS } from '~/graphql/gql/src/newsletters/query/getNewsletterPosts'
import { useFreshRead } from '~/graphql/polyfill/useFreshRead'

/** The posts that a newsletter would bring if it were sent now. */
export const useNewsletterPosts = ({ newsletterId }: { newsletterId: number }) =>
  useFreshRead(GET_NEWSLETTER_POSTS, 'getNewsletterPosts', { input: { newsletterId } })
