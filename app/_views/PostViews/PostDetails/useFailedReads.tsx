import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { useCallback, useEffect, useRef } from 'react'
import { Translate } from '~/_translate/Translate'
import { isAnswer } from '~/graphql/polyfill/untilAnswered'

interface LastRead {
  error: unknown
  /** The server has answered that there is no such post. */
  isMissing: boolean
  /** Nothing is being asked. */
  isSettled: boolean
  /** An older text of the post shows, and no other place says what is wrong. */
  isTold: boolean
}

export const isWithoutAnswer = (error: unknown) => !!error && !isAnswer(error)

/**
 * Tells why an open post can't be read anew. Where no answer came, that matters only to members who wait for one: who has
 * just opened the post, and whoever calls the returned function before a read. The page repeats its own reads by itself.
 */
export function useFailedReads({ error, isMissing, isSettled, isTold }: LastRead) {
  const { enqueueError } = useErrorSnackbar()
  const isAwaited = useRef(true)
  /** Closes the toast that says that the server can't be reached. */
  const takeBack = useRef<(isOver: true) => void>(undefined)
  /** The page's own reads may be refused for one reason again and again. */
  const lastRefusal = useRef<string>(undefined)
  useEffect(() => {
    if (!isSettled) return
    const isOfMember = isAwaited.current
    isAwaited.current = false
    if (!isWithoutAnswer(error)) {
      takeBack.current?.(true)
      const refusal = error || isMissing ? `${error}` : undefined
      const isNew = isOfMember || refusal !== lastRefusal.current
      lastRefusal.current = refusal
      if (isTold && refusal && isNew) enqueueError(error ?? <Translate id="err_removed" />)
    } else if (isTold && isOfMember) {
      const isTakenBack = new Promise<true>((resolve) => {
        takeBack.current = resolve
      })
      enqueueError(error, { isTakenBack })
    }
  }, [error, isMissing, isSettled, isTold, enqueueError])
  return useCallback(() => {
    isAwaited.current = true
  }, [])
}
