import { usePostContextState, usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { PullToRefetch } from '~/_components/PullToRefetch'
import { PostDetailsContents } from './PostDetailsContents'

/** Pulling the post down reads it anew. */
export function PullablePostDetailsComponent({ showFooter }: { showFooter: boolean }) {
  const post = usePostContextStore()
  const loading = usePostContextState((state) => state.loading)
  return (
    <PullToRefetch isPullable={!loading} onRefresh={() => post.get().refetchPost()}>
      <PostDetailsContents showFooter={showFooter} />
    </PullToRefetch>
  )
}
