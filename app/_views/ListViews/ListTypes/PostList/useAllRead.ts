import { useApolloClient } from '@apollo/client/react'
import { useEffect, useEffectEvent, useRef } from 'react'
import type { ListedPost } from '~/graphql/gql/src/posts/fragments/postListFields'

interface AllRead {
  /** Changes each time that the member has marked all as read, maybe elsewhere. */
  allRead?: number
  posts: readonly ListedPost[] | undefined
  loading: boolean
  /** Of a list of unread posts, which has none any more. */
  onRead?: () => void
}

/** Has the posts at hand read in their place, where a reload would take all but the first page away. */
export function useAllRead({ allRead, posts, loading, onRead }: AllRead) {
  const client = useApolloClient()
  const seen = useRef({ allRead, isMarking: false })
  const tell = useEffectEvent(() => onRead?.())
  useEffect(() => {
    if (allRead !== seen.current.allRead) tell()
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
