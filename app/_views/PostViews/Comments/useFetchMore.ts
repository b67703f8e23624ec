import { useAction } from 'kits/toasts/toastIndex'
import { useLayoutEffect, useRef } from 'react'
import { usePostCommentsStore } from '~/graphql/hooks/posts/postsHooksIndex'

/** For what stands among comments and goes once the last have come: who has pressed it goes on with the first of those. */
function useFocusOnNext<Own extends HTMLElement>() {
  const own = useRef<Own>(null)
  useLayoutEffect(() => {
    const { current } = own
    return () => {
      if (!current?.contains(document.activeElement)) return
      const { previousElementSibling: before, parentElement: list } = current
      setTimeout(() => {
        const next = before ? before.nextElementSibling : list?.firstElementChild
        if (document.activeElement === document.body) (next as HTMLElement | null)?.focus({ preventScroll: true })
      })
    }
  }, [])
  return own
}

/**
 * Loads the next older replies of a comment; 0: the next older comments of the post. The `row` is for what stands there in
 * place of them.
 */
export function useFetchMore<Own extends HTMLElement>(commentId: number) {
  const row = useFocusOnNext<Own>()
  const comments = usePostCommentsStore()
  const { run, running: loading } = useAction({ failure: 'toast' })
  const fetchMore = () => run(() => comments.get().fetchMore({ parentCommentId: commentId }))
  return { row, fetchMore, loading }
}
