import { useEffect, useEffectEvent, useRef } from 'react'
import { type Location, useBlocker, useLocation } from 'react-router'

/** Asks before the route changes; the answer may come later. */
export type GetUserConfirmation = (message: string, answer: (leave: boolean) => void) => void

/** Whether something is to be asked or done before the route changes to the given one. */
type IsGuarded = (next: Location) => boolean

const always = () => true
const prompts = new Set<{ message: string; when: IsGuarded; onLeft?: () => void }>()
let isAnybodyThere = true

/** For a way out that must not wait for an answer, such as the sign-out of a member who has left. */
export function leaveUnasked(navigate: () => void) {
  isAnybodyThere = false
  try {
    navigate()
  } finally {
    isAnybodyThere = true
  }
}

interface PromptProps {
  message: string
  /** Asked at the moment of leaving. It stays the same. */
  when?: IsGuarded
  /** Takes away what doesn't go with the route by itself, once the member has agreed to leave. It stays the same. */
  onLeft?: () => void
}

/** While it is mounted, the route changes only after a yes to its message. */
export function Prompt({ when = always, message, onLeft }: PromptProps) {
  useEffect(() => {
    const prompt = { message, when, onLeft }
    prompts.add(prompt)
    return () => {
      prompts.delete(prompt)
    }
  }, [when, message, onLeft])
  return null
}

/** The message of a prompt that asks nobody: its screen needs a moment once it is sure to be left. */
export const DELAY_REDIRECT = 'delay-redirect'

function nextMessage(next: Location, agreed: Set<string>) {
  const open = [...prompts].flatMap(({ message, when }) => (!agreed.has(message) && when(next) ? message : []))
  return open.findLast((message) => message !== DELAY_REDIRECT) ?? open[0]
}

/** Whether the member would be asked before the route changes to the given one. */
export const asksBefore = (next: Location) => nextMessage(next, new Set([DELAY_REDIRECT])) !== undefined

/** Where the browser stands in its history; not a number in the phone shell, whose history lives in memory. */
const entryIndex = () => Number(window.history.state?.idx)

/** The router takes one blocker at a time: all prompts share this one. It asks one after the other until a no. */
export function LeaveGate({ getUserConfirmation }: { getUserConfirmation: GetUserConfirmation }) {
  const location = useLocation()
  const entry = useRef(Number.NaN)
  // biome-ignore lint/correctness/useExhaustiveDependencies: while a question stands, the browser may be elsewhere
  useEffect(() => {
    entry.current = entryIndex()
  }, [location])

  const blocker = useBlocker(({ currentLocation, nextLocation }) => {
    // Another query or fragment leaves no screen: a list beside the unsaved work has another filter.
    const isLeft = nextLocation.pathname !== currentLocation.pathname
    return isAnybodyThere && isLeft && [...prompts].some(({ when }) => when(nextLocation))
  })
  const blocked = useRef(blocker)
  const isAsking = useRef(false)
  const ask = useEffectEvent(getUserConfirmation)
  useEffect(() => {
    blocked.current = blocker
    // The browser's buttons still work under the question: its answer then holds for the newest wish.
    if (blocker.state !== 'blocked' || isAsking.current) return
    const agreed = new Set<string>()
    const askNext = () => {
      const { location: next } = blocked.current
      const message = next && nextMessage(next, agreed)
      isAsking.current = message !== undefined
      if (message === undefined) {
        blocked.current.proceed?.()
        for (const { onLeft } of [...prompts]) onLeft?.()
        return
      }
      ask(message, (leave) => {
        if (leave) {
          agreed.add(message)
          return askNext()
        }
        isAsking.current = false
        blocked.current.reset?.()
        // The router puts back an address that the browser's buttons change, but two quick presses lead it astray.
        const astray = entry.current - entryIndex()
        if (astray) window.history.go(astray)
      })
    }
    askNext()
  }, [blocker])
  return null
}
