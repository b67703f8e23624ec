import { useQuery } from '@apollo/client/react'
import type { GetNewsletterPostsQuery } from '~/graphql/gql/generated'
import { GET_NEWSLETTER_POSTS } from '~/graphql/gql/src/newsletters/query/getNewsletterPosts'

const none: NonNullable<GetNewsletterPostsQuery['getNewsletterPosts']> = []

/** The posts that a newsletter would bring if it were sent now. */
export function useNewsletterPosts({ newsletterId }: { newsletterId: number }) {
  const { loading, error, data, refetch } = useQuery(GET_NEWSLETTER_POSTS, {
    variables: { input: { newsletterId } },
    fetchPolicy: 'cache-and-network',
  })
  return { loading, error, data: data?.getNewsletterPosts ?? none, isAnswered: !!data, refetch }
}
