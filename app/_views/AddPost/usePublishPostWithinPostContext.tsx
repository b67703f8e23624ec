import { useIsGone } from 'kits/react-tools/useIsGone'
import { useRunning } from 'kits/react-tools/useRunning'
import { useErrorSnackbar, useSnackbar } from 'kits/toasts/toastIndex'
import type { EventDatetimeValue } from '~/_components/Post/fieldTypes/EventDatetime/EventDatetimeValue'
import { NotPublished } from '~/_components/Post/NotPublished'
import { getPlace } from '~/_components/Post/PostContext/getPlace'
import { usePostContextState, usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { EventEditMode } from '~/_components/Post/PostContext/types'
import { SERIES_PROCESSING } from '~/_components/Post/seriesProcessing'
import { useLeadToUnreadable } from '~/_helpers/useLeadToUnreadable'
import { PhraseError } from '~/_translate/PhraseError'
import { useTranslation } from '~/_translate/TranslationContext'
import { useTranslate } from '~/_translate/useTranslate'
import { usePublishPost } from '~/graphql/hooks/posts/mutations/usePublishPost'
import { usePublishPrivatePost } from '~/graphql/hooks/posts/mutations/usePublishPrivatePost'
import { useRoom } from '~/graphql/hooks/rooms/query/useRoom'
import { useDrawerContext } from '~/navigation/DrawerContext'
import { useCheckForOverlappingEvents } from './useCheckForOverlappingEvents'

const toast = { key: 'post_not_published' }
const unknownRecipient = '"%{name}" is neither a member nor an email address.'

export interface PublishedPost {
  postId: number
  roomId?: number
}

/** Publishes the open post as it is once its last words are in, and closes the drawer in which it was written. */
export function usePublishPostWithinPostContext() {
  const post = usePostContextStore()
  const leadToUnreadable = useLeadToUnreadable()
  const { roomId, folderId } = usePostContextState(({ state, saved }) => ({
    roomId: state.roomId,
    folderId: state.folderId ?? saved?.folder?.id,
  }))
  const { preventOverlappingEvents } =
    useRoom({ roomId: roomId ?? Number.NaN }).data.typeSpecificProps?.roomSettings ?? {}
  const { checkForOverlappingEvents } = useCheckForOverlappingEvents({ folderId })
  const { publishPost } = usePublishPost()
  const { publishPrivatePost } = usePublishPrivatePost()
  const closeRightDrawer = useDrawerContext()?.closeRightDrawer
  const { enqueueSnackbar } = useSnackbar()
  const { enqueueError } = useErrorSnackbar()
  const nobody = useTranslate({ id: 'private_post_needs_recipients', defaultText: 'Choose who gets the post.' })
  const { translate } = useTranslation()
  const { run, isRunning: loading } = useRunning()
  const isGone = useIsGone()

  /** Without being told, the server makes a single event of it. */
  const isSeries = () => post.get().eventEditMode === EventEditMode.all

  const meetsAnotherEvent = async () => {
    const { isPrivate, saved, getEnteredContent } = post.get()
    if (isPrivate || !preventOverlappingEvents) return false
    const { event_datetime } = { ...saved?.content?.form, ...getEnteredContent().form }
    const times: EventDatetimeValue | undefined = event_datetime?.value
    return !!times && checkForOverlappingEvents({ ...times, end_datetime: times.end_datetime ?? times.start_datetime })
  }

  const hasNobody = () => {
    const { isPrivate, state } = post.get()
    return isPrivate && !state.recipientUserIds?.length && !state.recipientEmails?.length
  }

  /** A name that was typed and not chosen: no mail would find its way. */
  const findStranger = () => {
    const { isPrivate, state } = post.get()
    return isPrivate && state.recipientEmails?.find((address) => !/^[^\s@;<>]+@[^\s@;<>]+$/.test(address))
  }

  const send = async (postId: number) => {
    const { state, isPrivate, notifyPolicy, startSending } = post.get()
    const { recipientUserIds, recipientEmails } = state
    const { content } = startSending()
    if (isPrivate) {
      const { data } = await publishPrivatePost({ postId, content, recipientUserIds, recipientEmails })
      return data?.publishPrivatePost
    }
    const isRecurringTemplateSaveType = isSeries()
    const { data } = await publishPost({
      ...getPlace(post.get()),
      postId,
      content,
      notifyPolicy,
      isRecurringTemplateSaveType,
    })
    return data?.publishPost
  }

  /** Tells by itself what is in the way. */
  const publish = async () => {
    const { validatePost, createPostDraftByTypeReturnPostId, translateAndSetValidationErrors, drafts } = post.get()
    try {
      const name = findStranger()
      if (name) return void enqueueError(translate('private_post_unknown_recipient', { _: unknownRecipient, name }))
      if (leadToUnreadable() || !(await validatePost())) return
      if (await meetsAnotherEvent())
        return void enqueueError(new PhraseError('event_time_taken', 'An event in this date/time range already exists'))
      const postId = post.get().state.postId ?? (await createPostDraftByTypeReturnPostId())
      if (!postId)
        return void enqueueError(
          new PhraseError('post_without_draft', 'Error creating post draft. Please verify that post has any content.'),
        )
      const published = await send(postId)
      if (!published?.id) return void enqueueError(<NotPublished />, toast)
      drafts.stop() // nothing is left to be saved, or to be asked about
      return { postId: published.id, roomId: published.room?.id } satisfies PublishedPost
    } catch (failure) {
      if (translateAndSetValidationErrors(failure)) return
      enqueueError(<NotPublished failure={failure} />, toast)
      if (hasNobody()) enqueueError(nobody)
    }
  }

  const publishPostWithinContext = async (onPublished?: (published: PublishedPost) => void) => {
    const published = await run(() => post.get().drafts.alone(publish))
    if (!published) return
    if (isGone.current) return // something else has taken its place
    closeRightDrawer?.()
    onPublished?.(published)
    if (isSeries()) enqueueSnackbar(SERIES_PROCESSING)
  }
  return { publishPostWithinContext, loading }
}
