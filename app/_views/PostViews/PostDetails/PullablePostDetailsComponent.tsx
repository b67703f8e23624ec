import { memo } from 'react'
import { usePostContextState, usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { PullToRefetch } from '~/_components/PullToRefetch'
import { usePostCommentsStore } from '~/graphql/hooks/posts/postsHooksIndex'
import { useIsPostGone } from '../Comments/GlobalCommentContext'
import { PostFloatingActions } from '../PostFooter/PostFloatingActions'
import { PostDetailsContents } from './PostDetailsContents'

/** Pulling the post down reads it anew. What is in it reads the post from its context: a changed one draws only that. */
export const PullablePostDetailsComponent = memo(function PullablePostDetailsComponent() {
  const post = usePostContextStore()
  const comments = usePostCommentsStore()
  const loading = usePostContextState((state) => state.loading)
  const isGone = useIsPostGone()
  const refresh = () => {
    void comments.get().refetch()
    return post.get().refetchPost(true)
  }
  return (
    <>
      <PullToRefetch isPullable={!loading} onRefresh={refresh}>
        <PostDetailsContents />
      </PullToRefetch>
      {!isGone && <PostFloatingActions />}
    </>
  )
})
