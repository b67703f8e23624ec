import { type SnackbarKey, useErrorSnackbar, useSnackbar } from 'kits/toasts/toastIndex'
import { useCallback, useEffect, useRef } from 'react'
import { Translate } from '~/_translate/Translate'
import { errorsOf } from '~/graphql/client/errorsOf'

interface LastRead {
  postId: number
  error: unknown
  /** The server has answered that there is no such post. */
  isMissing: boolean
  /** Nothing is being asked. */
  isSettled: boolean
  /** An older text of the post shows, and no other place says what is wrong. */
  isTold: boolean
}

export const isWithoutAnswer = (error: unknown) => !!error && !errorsOf(error).length

/**
 * Tells why an open post can't be read anew. Where no answer came, that matters only to members who wait for one: who has
 * just opened the post, and whoever calls the returned function before a read. The page repeats its own reads by itself.
 */
export function useFailedReads({ postId, error, isMissing, isSettled, isTold }: LastRead) {
  const { enqueueError } = useErrorSnackbar()
  const { closeSnackbar } = useSnackbar()
  const isAwaited = useRef(true)
  const unanswered = useRef<SnackbarKey>(undefined)
  useEffect(() => {
    if (!isSettled) return
    const isOfMember = isAwaited.current
    isAwaited.current = false
    if (!error && unanswered.current) {
      closeSnackbar(unanswered.current) // it says that the server can't be reached
      unanswered.current = undefined
    }
    if (!isTold) return
    if (!isWithoutAnswer(error)) {
      if (error || isMissing) enqueueError(error ?? <Translate id="err_removed" />)
    } else if (isOfMember) unanswered.current = enqueueError(error, { key: `unanswered read of post ${postId}` })
  }, [postId, error, isMissing, isSettled, isTold, enqueueError, closeSnackbar])
  return useCallback(() => {
    isAwaited.current = true
  }, [])
}
