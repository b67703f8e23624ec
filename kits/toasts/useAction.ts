import { isByRepeatedClick } from 'kits/react-tools/isRepeatedClick'
import { useIsGone } from 'kits/react-tools/useIsGone'
import { useLatest } from 'kits/react-tools/useLatest'
import { useFailureText } from 'kits/settings-theme/failureText'
import { useReducer, useRef, useState } from 'react'
import type { SnackbarKey } from './queue'
import { outcomeOf } from './retraction'
import { useErrorSnackbar } from './useErrorSnackbar'
import { useSnackbar } from './useSnackbar'

interface ActionOptions {
  /** Where a failure is told: `here`, by the `error` that the caller draws, or by a `toast` where there is no place for it. */
  failure: 'here' | 'toast'
  /** Closes what the buttons stand in once the work is done. They do nothing more while that fades. */
  close?: () => void
}

/**
 * Runs what a button does, or several buttons of which one works at a time: other presses do nothing meanwhile. Each try
 * takes back the word of the last one's failure. Where the element has gone by then, a toast tells of it in any case.
 */
export function useAction<Name extends string = never>({ failure: place, close }: ActionOptions) {
  const { closeSnackbar } = useSnackbar()
  const { enqueueError } = useErrorSnackbar()
  const toast = useRef<SnackbarKey>(undefined)
  const failureText = useFailureText()
  const isGone = useIsGone()
  const [error, setError] = useState<string>()
  const running = useRef<Name | boolean>(false)
  const startedAt = useRef(0)
  /** The failure that is told. */
  const told = useRef<unknown>(undefined)
  const isRunningShown = useRef(false)
  const [, drawAnew] = useReducer((count: number) => count + 1, 0)
  const forgetError = () => {
    told.current = undefined
    setError(undefined)
  }
  const setRunning = (now: Name | boolean) => {
    running.current = now
    if (isRunningShown.current) drawAnew()
  }

  const start = useLatest(async (work: () => unknown, name?: Name) => {
    // on a quick line the first press of a double click is done before the second one
    if (running.current || (isByRepeatedClick() && Date.now() - startedAt.current < 500)) return
    startedAt.current = Date.now()
    setRunning(name ?? true)
    forgetError()
    if (toast.current) closeSnackbar(toast.current)
    toast.current = undefined
    try {
      await work()
      if (close) return close()
    } catch (failure) {
      if (place === 'toast' || isGone.current) toast.current = enqueueError(failure)
      else setError(failureText(failure))
      told.current = failure
      void outcomeOf(failure)?.then((isDone) => {
        if (!isDone || isGone.current || told.current !== failure) return // the next try tells how it went
        forgetError()
        close?.()
      })
    }
    setRunning(false)
  })
  const [run] = useState(() => (work: () => unknown, name?: Name) => void start.current(work, name))
  return {
    /** Stays the same function. */
    run,
    /** Whether something is under way; its name, where several buttons give one. Who doesn't ask isn't drawn anew for it. */
    get running() {
      isRunningShown.current = true
      return running.current
    },
    /** Why the last try has failed, unless a toast tells it. */
    error,
    /** For when what the failure was about has changed: nothing closes any more if that turns out to be done. */
    forgetError,
  }
}

/** For elements that share the one of their parent. */
export type Action = ReturnType<typeof useAction<never>>
