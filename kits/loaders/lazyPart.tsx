import { growingPause } from 'kits/http/growingPause'
import { useIsDue } from 'kits/react-tools/useIsDue'
import { reloadIfReachable } from 'kits/session-native/reload'
import { type ComponentType, type ReactNode, useCallback, useEffect, useState } from 'react'
import { awaitCode, fetchAhead } from './fetchAhead'
import { MissingPart } from './MissingPart'

export interface LazyPartOptions<Props> {
  /** The page can do without it: its placeholder stays where the code doesn't come. */
  isOptional?: boolean
  /** Nobody looks for it: its code comes after that of all others on the screen. */
  isLast?: boolean
  /** Says in place of the usual message that the code doesn't come. */
  Missing?: ComponentType<Props & { onReload: () => void }>
}

/**
 * A part whose code is fetched when it is first drawn, or by `fetchCode` before. While the code doesn't come, the part
 * alone says so and asks again: what is typed around it stays. React's `lazy` holds a part back for a moment although its
 * code is there, and never tries a failed fetch again.
 */
export function lazyPart<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  placeholder?: ReactNode | ((props: Props) => ReactNode),
  { isOptional = false, isLast = false, Missing = MissingPart }: LazyPartOptions<Props> = {},
) {
  let Part: ComponentType<Props> | undefined
  const fetchCode = async () => {
    Part ??= (await load()).default
  }
  let isReported = false
  const report = (error: unknown) => {
    if (!isReported) console.error(error)
    isReported = true
  }

  // biome-ignore lint/correctness/noComponentHookFactories: called once for each part, while its module loads
  function LazyPart(props: Props) {
    const [{ failures }, setOutcome] = useState({ failures: 0 })
    const fetchNow = useCallback(async () => {
      try {
        await fetchCode()
        setOutcome({ failures: 0 })
      } catch (error) {
        report(error)
        setOutcome((before) => ({ failures: before.failures + 1 }))
      }
    }, [])
    // Its placeholder answers a tap at once: to begin a fetch takes browsers longer than to draw that.
    const isDue = useIsDue(!Part)
    // Asked while drawing: until the effect runs, somebody else may have fetched the code.
    const isThere = Part !== undefined
    // One that has failed twice may never come: the others go on.
    const isAwaited = !isThere && failures < 2 && !isLast
    useEffect(() => (isAwaited ? awaitCode() : undefined), [isAwaited])
    useEffect(() => {
      if (isThere || !isDue) return
      if (!failures) return isLast ? fetchAhead(fetchNow) : void fetchNow()
      const timer = setTimeout(fetchNow, growingPause(failures))
      return () => clearTimeout(timer)
    }, [isThere, isDue, failures, fetchNow])

    if (Part) return <Part {...props} />
    if (!failures || isOptional) return typeof placeholder === 'function' ? placeholder(props) : placeholder
    const reload = async () => {
      await fetchNow()
      // Firefox and Safari never ask for code again that failed once; only a new page does.
      if (!Part) await reloadIfReachable()
    }
    return <Missing {...props} onReload={reload} />
  }
  return Object.assign(LazyPart, { fetchCode })
}
