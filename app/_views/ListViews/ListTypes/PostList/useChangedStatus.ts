import { useEffect, useEffectEvent, useRef } from 'react'
import type { ListedPost } from '~/graphql/gql/src/posts/fragments/postListFields'

const statusesOf = (posts: readonly ListedPost[] = []) =>
  new Map(posts.map(({ id, typeSpecificProps }) => [id, typeSpecificProps?.status]))

/** Tells that a row has another status than before, such as "Completed": by its reader, or by whoever answered for them. */
export function useChangedStatus(posts: readonly ListedPost[] | undefined, onChange: () => void) {
  const known = useRef(statusesOf(posts))
  const tell = useEffectEvent(onChange)
  useEffect(() => {
    const before = known.current
    known.current = statusesOf(posts)
    if (posts?.some(({ id }) => before.has(id) && before.get(id) !== known.current.get(id))) tell()
  }, [posts])
}
