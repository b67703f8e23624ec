import { noop } from 'es-toolkit'
import type { Store } from 'kits/react-tools/createStore'
import { useSnackbar } from 'kits/toasts/toastIndex'
import { useCallback } from 'react'
import { useShowReleased } from '~/_components/Post/useShowReleased'
import { Translate } from '~/_translate/Translate'
import { useDeletePost } from '~/graphql/hooks/posts/mutations/useDeletePost'
import { usePostListRefetchContext } from '~/graphql/hooks/posts/PostListRefetchContext'
import { postListKey } from '~/graphql/hooks/posts/query/usePostList'
import { answered } from '~/graphql/polyfill/useChange'
import { useDrawerContext } from '~/navigation/DrawerContext'
import { isOpenDraft, isReleased } from './draftStates'
import type { PostContextState } from './PostContextState'

const alreadyOut = <Translate id="post_already_out" defaultText="This post is out already. You can delete it here." />
const alreadyScheduled = (
  <Translate id="post_already_scheduled" defaultText="This post is scheduled already. You can cancel that here." />
)

/** Runs `last` at once if the page goes before the returned function is called. */
function onGoing(last: () => void) {
  let isGoing = false
  const noteGoing = () => {
    isGoing = true
  }
  window.addEventListener('beforeunload', noteGoing)
  window.addEventListener('pagehide', last)
  return (hasFailed = false) => {
    window.removeEventListener('beforeunload', noteGoing)
    window.removeEventListener('pagehide', last)
    if (hasFailed && isGoing) last() // browsers give up requests some time before the page goes
    isGoing = false
  }
}

/**
 * Deletes the draft of the post that is being written. `goOn` says what becomes of its content, which stays in the editor,
 * before anything is saved again; without it all is discarded, and the drawer closes. When the server refuses, all is as it
 * was. A post that is out or scheduled is never deleted: its author is led there.
 */
export function useDeleteDraft(post: Pick<Store<PostContextState>, 'get'>) {
  const { deletePost } = useDeletePost()
  const showReleased = useShowReleased()
  const { enqueueSnackbar } = useSnackbar()
  const closeRightDrawer = useDrawerContext()?.closeRightDrawer
  const setShouldRefetchPostList = usePostListRefetchContext()?.setShouldRefetchPostList

  /** The page goes before it is known what has become of the draft, which would be there again. */
  const deleteUnread = useCallback(() => {
    const { saved, unanswered, mayHaveChanged } = post.get()
    if (isOpenDraft(saved) && !unanswered && !mayHaveChanged()) deletePost({ postId: saved!.id }).catch(() => {})
  }, [post, deletePost])
  const deleteSaved = useCallback(
    async (postId: number) => {
      const { lookUp, detachFromSaved } = post.get()
      try {
        await answered(deletePost({ postId, onDeleted: detachFromSaved }), ({ deleted }) => !!deleted)
      } catch (failure) {
        await lookUp() // only the answer may have got lost
        if (!post.get().saved?.deleted) throw failure
        detachFromSaved()
      }
    },
    [post, deletePost],
  )
  return useCallback(
    async (goOn?: () => void) => {
      const endWatch = goOn ? noop : onGoing(deleteUnread) // from now on: a save may be under way, which comes first
      const work = async () => {
        const { saved: known, lookUp, detachFromSaved, drafts } = post.get()
        if (known) {
          await lookUp()
          endWatch()
          const { saved, isPostEdited } = post.get()
          if (isReleased(saved) && !(goOn && isPostEdited)) {
            drafts.stop() // the words are given up, whatever becomes of the post
            await showReleased(saved!, { ...post.get(), unsavedChapters: [] })
            return void enqueueSnackbar(saved!.scheduledDraft ? alreadyScheduled : alreadyOut)
          }
          if (isOpenDraft(saved)) await deleteSaved(known.id)
          else detachFromSaved()
          setShouldRefetchPostList?.([{ key: postListKey({ type: 'drafts' }), shouldRefetch: true }])
        }
        if (goOn) return goOn()
        drafts.stop()
        closeRightDrawer?.()
      }
      try {
        await post.get().drafts.alone(work)
      } catch (failure) {
        endWatch(true)
        throw failure
      }
      endWatch()
    },
    [post, deleteSaved, deleteUnread, showReleased, enqueueSnackbar, closeRightDrawer, setShouldRefetchPostList],
  )
}
