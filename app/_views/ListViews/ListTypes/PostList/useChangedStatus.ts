import { useEffect, useEffectEvent, useRef } from 'react'
import type { ListedPost } from '~/graphql/gql/src/posts/fragments/postListFields'

const statusOf = ({ typeSpecificProps }: ListedPost) => typeSpecificProps?.status

/** Tells that a row has another status than before, such as "Completed": by its reader, or by whoever answered for them. */
export function useChangedStatus(posts: readonly ListedPost[], onChange: () => void) {
  const known = useRef(posts)
  const tell = useEffectEvent(onChange)
  useEffect(() => {
    const before = new Map(known.current.map((post) => [post.id, statusOf(post)]))
    known.current = posts
    if (posts.some((post) => before.has(post.id) && before.get(post.id) !== statusOf(post))) tell()
  }, [posts])
}
