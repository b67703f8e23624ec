import { useCallback } from 'react'
import { secondTry } from '~/graphql/client/secondTryLink'
import { GET_POST_LIST } from '~/graphql/gql/src/posts/query/getPostList'
import { useLazyQuery } from '~/graphql/polyfill/useLazyQuery'
import { type PostListArguments, postListInput } from './usePostList'

/** Reads the first page of a list as it is now on the server, and leaves the pages alone that are shown of it. */
export function useLazyPostList() {
  const [run] = useLazyQuery(GET_POST_LIST, { fetchPolicy: 'no-cache' })
  const getPostList = useCallback(
    async (wanted: PostListArguments) =>
      (await run({ variables: { input: postListInput(wanted) }, context: secondTry })).getPostList?.postList ?? [],
    [run],
  )
  return { getPostList }
}
