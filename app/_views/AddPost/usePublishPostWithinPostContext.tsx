/*
 * Takes the open post through its checks, its release and on to the screen that shows it. The
 * returned function runs as one action: it marks the post as going out, waits for the fields to
 * hand over their content, then lets `publish` work alone on the draft. `publish` gives `check`
 * and `send` to `release` and turns a failure into field errors or toasts. The helpers ask
 * `post.get()` when they run, not when the hook renders, because the post may change while
 * something is awaited.
 */
import { useIsGone } from 'kits/react-tools/useIsGone'
import { useAction, useErrorSnackbar } from 'kits/toasts/toastIndex'
import type { EventDatetimeValue } from '~/_components/Post/fieldTypes/EventDatetime/EventDatetimeValue'
import { NotPublished, notPublishedToast } from '~/_components/Post/NotPublished'
import { isReleased } from '~/_components/Post/PostContext/draftStates'
import { getPlace } from '~/_components/Post/PostContext/getPlace'
import { usePostContextState, usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { release, whileGoingOut } from '~/_components/Post/PostContext/release'
import { EventEditMode, type SavedPost } from '~/_components/Post/PostContext/types'
import { useReleasedQuestion } from '~/_components/Post/useReleasedQuestion'
import { useShowReleased } from '~/_components/Post/useShowReleased'
import { areHandedOver } from '~/_helpers/areHandedOver'
import { useLeadToUnreadable } from '~/_helpers/useLeadToUnreadable'
import { PhraseError } from '~/_translate/PhraseError'
import { useTranslate } from '~/_translate/useTranslate'
import { usePublishPost } from '~/graphql/hooks/posts/mutations/usePublishPost'
import { usePublishPrivatePost } from '~/graphql/hooks/posts/mutations/usePublishPrivatePost'
import { useRoom } from '~/graphql/hooks/rooms/query/useRoom'
import { answered } from '~/graphql/polyfill/useChange'
import { useCheckForOverlappingEvents } from './useCheckForOverlappingEvents'

const publishNew = { id: 'publish_another', defaultText: 'Publish a new one' }

/** Publishes the open post as it is once its last words are in, and leads to it. */
export function usePublishPostWithinPostContext() {
  const post = usePostContextStore()
  const leadToUnreadable = useLeadToUnreadable()
  // A folder chosen in the state goes before that of the saved post, which counts only while the
  // state has none.
  const { roomId, folderId } = usePostContextState(({ state, saved }) => ({
    roomId: state.roomId,
    folderId: state.folderId ?? saved?.folder?.id,
  }))
  // Hooks can't be skipped, so without a room `NaN` stands in for the id. Without room settings
  // `preventOverlappingEvents` is undefined and no overlap is looked for.
  const { preventOverlappingEvents } =
    useRoom({ roomId: roomId ?? Number.NaN }).data.typeSpecificProps?.roomSettings ?? {}
  const { checkForOverlappingEvents } = useCheckForOverlappingEvents({ folderId })
  const { publishPost } = usePublishPost()
  const { publishPrivatePost } = usePublishPrivatePost()
  const { enqueueError } = useErrorSnackbar()
  const nobody = useTranslate({ id: 'private_post_needs_recipients', defaultText: 'Choose who gets the post.' })
  const { run, running } = useAction({ failure: 'toast' })
  const isGone = useIsGone()
  const showReleased = useShowReleased()
  const { askAboutWords, isAsking } = useReleasedQuestion(post, publishNew)

  const meetsAnotherEvent = async () => {
    const { isPrivate, saved, getEnteredContent } = post.get()
    if (isPrivate || !preventOverlappingEvents || isReleased(saved)) return false // it would meet itself
    // What was entered is spread last and wins over what is saved; a field that was not entered
    // keeps its saved value.
    const { event_datetime } = { ...saved?.content?.form, ...getEnteredContent().form }
    const times: EventDatetimeValue | undefined = event_datetime?.value
    // An event without an end is compared as a moment: a start at 10:00 gives an end at 10:00.
    return !!times && checkForOverlappingEvents({ ...times, end_datetime: times.end_datetime ?? times.start_datetime })
  }

  // A missing list and an empty one count alike. This does not hold the post back; it only adds a
  // message once publishing has failed.
  const hasNobody = () => {
    const { isPrivate, state } = post.get()
    return isPrivate && !state.recipientUserIds?.length && !state.recipientEmails?.length
  }

  /** Tells of a name that was typed and not chosen: no mail would find its way. */
  const hasStranger = () => {
    const { isPrivate, state } = post.get()
    // Asks for one @ with something on either side and no blanks, semicolons or angle brackets:
    // `a@b` passes, `a b` does not. Only the first misfit is named.
    const name = isPrivate && state.recipientEmails?.find((address) => !/^[^\s@;<>]+@[^\s@;<>]+$/.test(address))
    if (!name) return false
    enqueueError(
      new PhraseError(
        'private_post_unknown_recipient',
        '"%{name}" is neither a member nor an email address. Choose members from the list.',
        { name },
      ),
    )
    return true
  }

  const send = (postId: number): Promise<SavedPost> => {
    const { state, isPrivate, notifyPolicy, eventEditMode } = post.get()
    const { recipientUserIds, recipientEmails } = state
    const content = {} // the draft has it
    if (isPrivate) return answered(publishPrivatePost({ postId, content, recipientUserIds, recipientEmails }))
    // without being told, the server makes a single event of a series
    const isRecurringTemplateSaveType = eventEditMode === EventEditMode.all
    const place = getPlace(post.get())
    return answered(publishPost({ ...place, postId, content, notifyPolicy, isRecurringTemplateSaveType }))
  }

  // True lets the release go on. Validation comes first, so a post that fails it costs no request
  // for the folder's events.
  const check = async () => {
    if (!(await post.get().validatePost())) return false
    if (!(await meetsAnotherEvent())) return true
    enqueueError(new PhraseError('event_time_taken', 'An event in this date/time range already exists'))
    return false
  }

  /** Tells by itself what is in the way. */
  const publish = async () => {
    try {
      // Either one ends the attempt without a result, so the caller has nothing to lead to.
      if (hasStranger() || leadToUnreadable()) return
      // The `await` is needed: without it a rejection would pass by the `catch` below and end up
      // in `run`.
      return await release(post, {
        check,
        send,
        isMeant: ({ scheduledDraft }) => !scheduledDraft,
        mayBeNewPost: askAboutWords,
      })
    } catch (failure) {
      // Errors that the fields can show end here; only the others become a toast.
      if (post.get().translateAndSetValidationErrors(failure)) return
      enqueueError(isReleased(post.get().saved) ? failure : <NotPublished failure={failure} />, notPublishedToast)
      if (hasNobody()) enqueueError(nobody)
    }
  }

  const publishPostWithinContext = () =>
    run(async () => {
      const published = await whileGoingOut(post, async () => {
        // If the fields are not handed over, nothing is published and the result is undefined.
        const isReady = await areHandedOver(post.get().waitForFields())
        return isReady ? post.get().drafts.alone(publish) : undefined
      })
      if (published && !isGone.current) await showReleased(published, post.get()) // else something else has taken its place
    })
  // While the member is being asked, the action still runs, but the button must not look busy.
  return { publishPostWithinContext, loading: running && !isAsking }
}
