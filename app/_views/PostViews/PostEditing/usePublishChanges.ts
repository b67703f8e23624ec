import { useSnackbar } from 'kits/toasts/toastIndex'
import { useRef, useState } from 'react'
import { usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import type { PostContextState } from '~/_components/Post/PostContext/PostContextState'
import { EventEditMode, ModeTypes } from '~/_components/Post/PostContext/types'
import { usePublishPost } from '~/graphql/hooks/posts/mutations/usePublishPost'
import { usePostListRefetchContext } from '~/graphql/hooks/posts/PostListRefetchContext'
import { useSplitPaneContext } from '~/navigation/SplitPane'

/** As long as no other place was chosen, the post keeps its own: without a folder the server would look for one. */
function getPlace({ state, saved }: PostContextState) {
  const { roomId, folderId } = state
  return { roomId, folderId: folderId ?? (roomId && roomId === saved?.room?.id ? saved.folder?.id : null) }
}

/** Publishes what was changed in the post around, as it is once its last words are in. */
export function usePublishChanges() {
  const post = usePostContextStore()
  const { publishPost } = usePublishPost()
  const { setShouldRefetchList } = useSplitPaneContext()
  const lists = usePostListRefetchContext()
  const { enqueueSnackbar } = useSnackbar()
  const isRunning = useRef(false)
  const [isPublishing, setIsPublishing] = useState(false)
  const [hasFailed, setHasFailed] = useState(false)

  const handlePublished = (isPrivate: boolean, isForSeries: boolean, roomIds: unknown[]) => {
    setShouldRefetchList(true)
    if (isForSeries)
      return enqueueSnackbar(
        'Updating recurring event may take some time. You will be able to edit associated posts once the processing is completed',
      )
    const keys = [...new Set(roomIds)].filter(Boolean).map((roomId) => `rooms-${roomId}`)
    lists?.setShouldRefetchPostList(
      [...keys, isPrivate ? 'privatePosts' : 'home'].map((key) => ({ key, shouldRefetch: true })),
    )
  }

  const send = async () => {
    const { validatePost, translateAndSetValidationErrors, setMode } = post.get()
    try {
      if (!(await validatePost())) return
      const { saved, getSentContent, notifyPolicy, eventEditMode } = post.get()
      const place = getPlace(post.get())
      const isForSeries = eventEditMode === EventEditMode.all
      const { data } = await publishPost({
        ...place,
        postId: saved!.id,
        content: getSentContent(),
        notifyPolicy,
        isRecurringTemplateSaveType: isForSeries,
      })
      if (!data?.publishPost) return setHasFailed(true)
      setMode(ModeTypes.view)
      handlePublished(!!data.publishPost.isPrivate, isForSeries, [place.roomId, saved!.room?.id])
    } catch (failure) {
      if (!translateAndSetValidationErrors(failure)) setHasFailed(true)
    }
  }

  const publishChanges = async () => {
    if (isRunning.current) return
    isRunning.current = true
    setIsPublishing(true)
    setHasFailed(false)
    await post.get().drafts.alone(send)
    isRunning.current = false
    setIsPublishing(false)
  }
  return { publishChanges, isPublishing, hasFailed }
}
