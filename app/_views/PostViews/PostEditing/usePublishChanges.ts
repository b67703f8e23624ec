import { useOnChange } from 'kits/react-tools/useOnChange'
import { useRunning } from 'kits/react-tools/useRunning'
import { useSnackbar } from 'kits/toasts/toastIndex'
import { useState } from 'react'
import { getPlace } from '~/_components/Post/PostContext/getPlace'
import { usePostContextState, usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { EventEditMode, ModeTypes } from '~/_components/Post/PostContext/types'
import { SERIES_PROCESSING } from '~/_components/Post/seriesProcessing'
import { useRefetchPostLists } from '~/_components/Post/useRefetchPostLists'
import { useLeadToUnreadable } from '~/_helpers/useLeadToUnreadable'
import { usePublishPost } from '~/graphql/hooks/posts/mutations/usePublishPost'

/** Publishes what was changed in the post around, as it is once its last words are in. */
export function usePublishChanges() {
  const post = usePostContextStore()
  const leadToUnreadable = useLeadToUnreadable()
  const { publishPost } = usePublishPost()
  const refetchPostLists = useRefetchPostLists()
  const { enqueueSnackbar } = useSnackbar()
  const { run, isRunning: isPublishing } = useRunning()
  /** Nothing is known of it where the answer was empty. */
  const [failed, setFailed] = useState<{ failure?: unknown }>()
  const mode = usePostContextState((state) => state.mode)
  useOnChange(mode, () => setFailed(undefined)) // another edit has nothing to do with it

  const handlePublished = (isPrivate: boolean, roomIds: unknown[]) => {
    const rooms = [...new Set(roomIds)].filter(Boolean).map((roomId) => `rooms-${roomId}`)
    refetchPostLists(...rooms, isPrivate ? 'privatePosts' : 'home')
  }
  const handleSeriesPublished = () => {
    refetchPostLists()
    enqueueSnackbar(SERIES_PROCESSING)
  }

  const showPost = () => {
    const { setMode, setShouldScrollUp } = post.get()
    setMode(ModeTypes.view)
    setShouldScrollUp(true) // the pressed button was at the end of the post
  }

  const send = async () => {
    if (leadToUnreadable()) return
    const { isPostEdited, validatePost, translateAndSetValidationErrors } = post.get()
    if (!isPostEdited) return showPost() // only chapters of its films were changed, and are saved by now
    try {
      if (!(await validatePost())) return
      const { saved, startSending, notifyPolicy, eventEditMode } = post.get()
      const place = getPlace(post.get())
      const isForSeries = eventEditMode === EventEditMode.all
      const { data } = await publishPost({
        ...place,
        postId: saved!.id,
        content: startSending().content,
        notifyPolicy,
        isRecurringTemplateSaveType: isForSeries,
      })
      if (!data?.publishPost) return setFailed({})
      showPost()
      if (isForSeries) handleSeriesPublished()
      else handlePublished(!!data.publishPost.isPrivate, [place.roomId, saved!.room?.id])
    } catch (failure) {
      if (!translateAndSetValidationErrors(failure)) setFailed({ failure })
    }
  }

  const publishChanges = () =>
    run(() => {
      setFailed(undefined)
      return post.get().drafts.alone(send)
    })
  return { publishChanges, isPublishing, failed }
}
