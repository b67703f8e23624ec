import { useHistory } from 'kits/router/AppRouter'
import { useErrorSnackbar, useSavingToast, useSnackbar } from 'kits/toasts/toastIndex'
import { useRef } from 'react'
import { isOpenDraft } from '~/_components/Post/PostContext/draftStates'
import { usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { release } from '~/_components/Post/PostContext/release'
import { useRefetchPostLists } from '~/_components/Post/useRefetchPostLists'
import { useShowReleased } from '~/_components/Post/useShowReleased'
import { endsBeforeStart } from '~/_helpers/time/eventTime'
import { useTranslate } from '~/_translate/useTranslate'
import { isRefusal } from '~/graphql/client/failurePhrase'
import { useCancelScheduledPost } from '~/graphql/hooks/posts/mutations/useCancelScheduledPost'
import { useUpdatePostDraft } from '~/graphql/hooks/posts/mutations/useUpdatePostDraft'
import { answered } from '~/graphql/polyfill/useChange'
import { useDrawerContext } from '~/navigation/DrawerContext'
import { RightDrawerType } from '~/navigation/RightDrawerType'
import { routes } from '~/navigation/routes'

/** Gives the open draft a time at which the server publishes it, and takes that back. */
export function useScheduledPost() {
  const post = usePostContextStore()
  const history = useHistory()
  const drawers = useDrawerContext()
  const refetchPostLists = useRefetchPostLists()
  const showReleased = useShowReleased()
  const { updatePostDraft } = useUpdatePostDraft()
  const { cancelScheduledPost: cancel, loading: cancelLoading } = useCancelScheduledPost()
  const { closeSnackbar } = useSnackbar()
  const { enqueueError } = useErrorSnackbar()
  const { displayMessage } = useSavingToast({
    message: useTranslate({ id: 'scheduling_post', defaultText: 'Scheduling the post...' }),
    triggerOnCallback: true,
  })
  const uploadsPending = useTranslate({
    id: 'pending_comment_uploads_error',
    defaultText: 'Please wait until all files are uploaded.',
  })
  const notSaved = useTranslate({ id: 'error_saving_draft', defaultText: 'The draft could not be saved' })
  const endsTooEarly = useTranslate({ id: 'event_ends_before_start', defaultText: 'The event ends before it starts' })

  /** Where the lists of drafts and of scheduled posts are shown, they load anew. */
  const refetchLists = () => refetchPostLists('drafts', 'scheduledPostDrafts')

  /** Fails with the reason, and leaves everything as it was, when the post can't be scheduled. Takes unix seconds. */
  const setPostSchedule = async (scheduledTime: number) => {
    const { drafts, hasPendingUploads, saveChapters } = post.get()
    if (hasPendingUploads) throw new Error(uploadsPending)
    if (!(await saveChapters())) throw new Error(notSaved)
    const toast = displayMessage()
    try {
      const scheduled = await drafts.alone(async () => {
        const { saved, getEnteredContent, notifyPolicy } = post.get()
        const { event_datetime } = { ...saved!.content?.form, ...getEnteredContent().form }
        if (endsBeforeStart({ ...event_datetime?.value })) throw new Error(endsTooEarly)
        return release(
          post,
          (changes) => answered(updatePostDraft({ postId: saved!.id, ...changes, scheduledTime, notifyPolicy })),
          (released) => !released.scheduledDraft || released.scheduledTime === scheduledTime, // its time may be over
        )
      })
      showReleased(scheduled, post.get())
    } finally {
      closeSnackbar(toast)
    }
  }

  /** A cancel had no answer, and the server couldn't be asked since what has become of it. */
  const isInDoubt = useRef(false)
  const isDraftAgain = async () => {
    await post.get().lookUp()
    isInDoubt.current = false
    return isOpenDraft(post.get().saved)
  }
  const makeDraft = async (postId: number) => {
    if (isInDoubt.current && (await isDraftAgain())) return
    try {
      await cancel(postId)
    } catch (failure) {
      isInDoubt.current = !isRefusal(failure)
      if (!isInDoubt.current || !(await isDraftAgain())) throw failure
    }
  }

  /** The post opens as a draft again. */
  const cancelScheduledPost = async () => {
    const postId = post.get().saved!.id
    try {
      await makeDraft(postId)
    } catch (failure) {
      enqueueError(failure)
      // it may be out, or a draft again, since somebody has changed that elsewhere
      post.get().refetchPost()
      return refetchLists()
    }
    drawers?.toggleRightDrawer({ open: true, type: RightDrawerType.draftPost, drawerProps: { postId } })()
    history.push(routes.scheduled)
    refetchLists()
  }
  return { setPostSchedule, cancelScheduledPost, cancelLoading }
}
