import { useApolloClient } from '@apollo/client/react'
import { useEffect, useRef } from 'react'
import type { ListedPost } from '~/graphql/gql/src/posts/fragments/postListFields'

interface AllRead {
  /** Changes each time that the member has marked all as read, maybe elsewhere. */
  allRead?: number
  posts: readonly ListedPost[] | undefined
  loading: boolean
}

/** Has the posts at hand read in their place, where a reload would take all but the first page away. */
export function useAllRead({ allRead, posts, loading }: AllRead) {
  const client = useApolloClient()
  const seen = useRef({ allRead, isMarking: false })
  useEffect(() => {
    // An answer that was under way may still tell how it was before.
    const isMarking = seen.current.isMarking || allRead !== seen.current.allRead
    seen.current = { allRead, isMarking: isMarking && loading }
    if (!isMarking) return
    const { cache } = client
    cache.batch({
      update() {
        for (const post of posts ?? [])
          if (!post.read) cache.modify({ id: cache.identify({ ...post }), fields: { read: () => true } })
      },
    })
  }, [allRead, posts, loading, client])
}
