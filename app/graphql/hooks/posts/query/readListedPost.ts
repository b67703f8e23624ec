import type { ApolloClient } from '@apollo/client'
import { POST_LIST_FIELDS } from '~/graphql/gql/src/posts/fragments/postListFields'

/** What lists have told of a post; null unless they told everything that a row shows. */
export const readListedPost = ({ cache }: ApolloClient, postId: number) =>
  cache.readFragment({
    id: cache.identify({ __typename: 'Post', id: postId }),
    fragment: POST_LIST_FIELDS,
    fragmentName: 'postListFields',
  })
