/*
 * Schedules the open post for a later release, and undoes that. The scheduling path runs inside
 * whileGoingOut: uploads, chapters and fields come first, then release gets the check, the request
 * and the decisions about what came out. When schedule fails it throws, while cancelScheduledPost
 * reports a failed makeDraft in a snackbar itself. Between the steps lie awaits, so what may
 * change meanwhile is read again through post.get().
 */
import { useHistory } from 'kits/router/AppRouter'
import { useErrorSnackbar, useSavingToast, useSnackbar } from 'kits/toasts/toastIndex'
import { endsTooEarly } from '~/_components/Post/fieldTypes/EventDatetime/eventDatetimeDefinition'
import { chaptersNotSaved } from '~/_components/Post/PostContext/chaptersNotSaved'
import { isOpenDraft } from '~/_components/Post/PostContext/draftStates'
import { usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { release, whileGoingOut } from '~/_components/Post/PostContext/release'
import { useBackToDraft } from '~/_components/Post/useBackToDraft'
import { useRefetchPostLists } from '~/_components/Post/useRefetchPostLists'
import { useReleasedQuestion } from '~/_components/Post/useReleasedQuestion'
import { useShowReleased } from '~/_components/Post/useShowReleased'
import { endsBeforeStart } from '~/_helpers/time/eventTime'
import { useTranslate } from '~/_translate/useTranslate'
import { useUpdatePostDraft } from '~/graphql/hooks/posts/mutations/useUpdatePostDraft'
import { answered } from '~/graphql/polyfill/useChange'
import { useDrawerContext } from '~/navigation/DrawerContext'
import { RightDrawerType } from '~/navigation/RightDrawerType'
import { routes } from '~/navigation/routes'

const scheduleNew = { id: 'schedule_another', defaultText: 'Schedule a new one' }

/** Gives the open draft a time at which the server publishes it, and takes that back. */
export function useScheduledPost() {
  const post = usePostContextStore()
  const history = useHistory()
  const drawers = useDrawerContext()
  const refetchPostLists = useRefetchPostLists()
  const showReleased = useShowReleased()
  const { updatePostDraft } = useUpdatePostDraft()
  const { makeDraft, loading: cancelLoading } = useBackToDraft(post)
  const { askAboutWords } = useReleasedQuestion(post, scheduleNew)
  const { closeSnackbar } = useSnackbar()
  const { enqueueError } = useErrorSnackbar()
  const { displayMessage } = useSavingToast({
    message: useTranslate({ id: 'scheduling_post', defaultText: 'Scheduling the post...' }),
    triggerOnCallback: true,
  })
  // Translated while rendering, since a hook can't be called inside the async functions below.
  const uploadsPending = useTranslate({
    id: 'pending_comment_uploads_error',
    defaultText: 'Please wait until all files are uploaded.',
  })
  const tooEarly = useTranslate(endsTooEarly)

  /** Where the lists of drafts and of scheduled posts are shown, they load anew. */
  const refetchLists = () => refetchPostLists('drafts', 'scheduledPostDrafts')

  const check = async () => {
    const { saved, lookUp } = post.get()
    if (isOpenDraft(saved)) await lookUp()
    // Entered fields lie over the saved ones: an event time just typed wins, and an untouched one
    // comes from the saved form. The store is read again here because lookUp was awaited in
    // between. Without such a field endsBeforeStart gets an empty object.
    const { event_datetime } = { ...post.get().saved?.content?.form, ...post.get().getEnteredContent().form }
    if (endsBeforeStart({ ...event_datetime?.value })) throw new Error(tooEarly)
    return true
  }

  /** Fails with the reason, and leaves everything as it was, when the post can't be scheduled. Takes unix seconds. */
  const schedule = async (scheduledTime: number) => {
    const { drafts, hasPendingUploads, saveChapters, waitForFields } = post.get()
    // Stands before saveChapters, so that nothing is saved or sent for a post whose files are
    // still on their way.
    if (hasPendingUploads) throw new Error(uploadsPending)
    if (!(await saveChapters())) throw chaptersNotSaved
    const toast = displayMessage()
    try {
      await waitForFields()
      // What release finds counts as this scheduling if it is no longer a scheduled draft or has
      // exactly the time asked for. With a scheduledTime of 1800000000, a draft scheduled for
      // 1800003600 doesn't count.
      const scheduled = await drafts.alone(() =>
        release(post, {
          check,
          // The request carries the time and the notify policy, but empty content. The policy is
          // read when the request goes out, so a change made during the waits above still counts.
          send: (postId) =>
            answered(updatePostDraft({ postId, content: {}, scheduledTime, notifyPolicy: post.get().notifyPolicy })),
          // its time may be over
          isMeant: (released) => !released.scheduledDraft || released.scheduledTime === scheduledTime,
          // The toast goes before the question is asked, or it would still speak of scheduling
          // while the member decides.
          mayBeNewPost(released) {
            closeSnackbar(toast)
            return askAboutWords(released)
          },
        }),
      )
      if (scheduled) await showReleased(scheduled, post.get())
    } finally {
      // Reached after a failure too, so the toast doesn't outlast the attempt. After a question it
      // is closed for the second time.
      closeSnackbar(toast)
    }
  }

  const setPostSchedule = (scheduledTime: number) => whileGoingOut(post, () => schedule(scheduledTime))

  /** The post opens as a draft again. */
  const cancelScheduledPost = async () => {
    // Taken before makeDraft changes the post, because the drawer needs the id afterwards.
    // Requires a saved post: without one this line throws.
    const postId = post.get().saved!.id
    try {
      await makeDraft()
    } catch (failure) {
      // The failure is shown but not thrown on, so a caller can't tell it from the promise. The
      // return below skips the drawer and the change of page.
      enqueueError(failure)
      // it may be out, or a draft again, since somebody has changed that elsewhere
      post.get().refetchPost()
      return refetchLists()
    }
    // toggleRightDrawer returns a handler, which the last pair of parentheses calls at once.
    // Without a drawer context nothing opens, and the rest still runs.
    drawers?.toggleRightDrawer({ open: true, type: RightDrawerType.draftPost, drawerProps: { postId } })()
    if (history.location.pathname !== routes.scheduled) history.push(routes.scheduled) // it may have closed already
    refetchLists()
  }
  return { setPostSchedule, cancelScheduledPost, cancelLoading }
}
