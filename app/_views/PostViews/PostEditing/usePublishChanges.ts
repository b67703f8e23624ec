import { useOnChange } from 'kits/react-tools/useOnChange'
import { useAction, useSnackbar } from 'kits/toasts/toastIndex'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { getPlace } from '~/_components/Post/PostContext/getPlace'
import { isRepeating } from '~/_components/Post/PostContext/isRepeating'
import { usePostContextState, usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { EventEditMode, ModeTypes, type SavedPost } from '~/_components/Post/PostContext/types'
import { SERIES_PROCESSING } from '~/_components/Post/seriesProcessing'
import { useRefetchPostLists } from '~/_components/Post/useRefetchPostLists'
import { useReplaceQuestion } from '~/_components/RecordForm/useMayReplace'
import { areHandedOver } from '~/_helpers/areHandedOver'
import { useLeadToUnreadable } from '~/_helpers/useLeadToUnreadable'
import { isClearRefusal } from '~/graphql/client/failurePhrase'
import { usePublishPost } from '~/graphql/hooks/posts/mutations/usePublishPost'
import { answered } from '~/graphql/polyfill/useChange'
import { describeTheirs } from './describeTheirs'

/** Publishes what was changed in the post around, as it is once its last words are in. */
export function usePublishChanges() {
  const post = usePostContextStore()
  const leadToUnreadable = useLeadToUnreadable()
  const ask = useReplaceQuestion()
  const { publishPost } = usePublishPost()
  const refetchPostLists = useRefetchPostLists()
  const { enqueueSnackbar } = useSnackbar()
  const { run, running } = useAction({ failure: 'toast' })
  const [isAsking, setIsAsking] = useState(false)
  const [failed, setFailed] = useState<{ failure: unknown }>()
  /** The post without the changes that went out last, whose answer may come much later. */
  const before = useRef(post.get().saved!)
  const mode = usePostContextState((state) => state.mode)
  useOnChange(mode, () => setFailed(undefined)) // another edit has nothing to do with it

  const showPost = () => {
    const { setMode, setShouldScrollUp } = post.get()
    setMode(ModeTypes.view)
    setShouldScrollUp(true) // the pressed button was at the end of the post
  }

  /** Whether the changes are those of a series. Whoever has picked a repetition may have given it up again. */
  const areOfSeries = () => {
    const { eventEditMode, saved, state } = post.get()
    if (eventEditMode !== EventEditMode.all) return false
    return !!before.current.recurring?.isRecurring || [before.current, saved, state].some(isRepeating)
  }

  /** The changes are out. */
  const finish = () => {
    const { state, refetchPost } = post.get()
    const isSeries = areOfSeries()
    showPost()
    refetchPost() // others may have edited it since the server took these changes: the answer to them is older then
    if (isSeries) {
      refetchPostLists()
      return void enqueueSnackbar(SERIES_PROCESSING)
    }
    const { room, isPrivate } = before.current
    const rooms = [...new Set([state.roomId, room?.id])].filter(Boolean).map((roomId) => `rooms-${roomId}`)
    refetchPostLists(...rooms, isPrivate ? 'privatePosts' : 'home')
  }

  const mayReplace = async (theirs: SavedPost, parts: string[]) => {
    setIsAsking(true)
    const answer = await ask(describeTheirs(theirs, parts, post.get()))
    setIsAsking(false)
    return answer
  }

  const publish = async () => {
    const { saved, startSending, notifyPolicy, hasArrived, lookUp } = post.get()
    const sent = startSending()
    post.set({ goingOut: { sent } })
    try {
      await answered(
        publishPost({
          ...getPlace(post.get()),
          postId: saved!.id,
          content: sent.content,
          notifyPolicy,
          isRecurringTemplateSaveType: areOfSeries(),
        }),
      )
    } catch (failure) {
      if (isClearRefusal(failure)) throw failure
      post.set({ unanswered: sent })
      await lookUp()
      if (!hasArrived(sent, post.get().saved!)) throw failure
    } finally {
      post.set({ goingOut: undefined })
    }
  }

  const send = async () => {
    if (leadToUnreadable()) return
    const { saved, isPostEdited, validatePost, joinEdits, translateAndSetValidationErrors } = post.get()
    if (!isPostEdited) return showPost() // only chapters of its films were changed, and are saved by now
    before.current = saved!
    try {
      if (!(await validatePost()) || !(await joinEdits(mayReplace))) return
      post.get().setIsSending(true)
      if (post.get().isPostEdited) await publish() // else it had arrived, or others have written the same
      finish()
    } catch (failure) {
      if (!translateAndSetValidationErrors(failure)) setFailed({ failure })
    } finally {
      post.get().setIsSending(false)
    }
  }

  /** The line is back, and the post has come by itself. */
  const hasTurnedUp = usePostContextState(
    ({ saved, isPostEdited, unanswered, hasArrived }) =>
      !!unanswered && !isPostEdited && hasArrived(unanswered, saved!),
  )
  const finishLate = useEffectEvent(async () => {
    if (await post.get().saveChapters()) finish() // they may have been changed since
  })
  useEffect(() => {
    if (hasTurnedUp && !running) void finishLate()
  }, [hasTurnedUp, running])

  const publishChanges = () =>
    run(async () => {
      setFailed(undefined)
      if (await areHandedOver(post.get().waitForFields())) await post.get().drafts.alone(send)
    })
  return { publishChanges, isPublishing: running && !isAsking, failed }
}
