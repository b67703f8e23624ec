import { useLatest } from 'kits/react-tools/useLatest'
import { createContext, useContext, useEffect, useRef } from 'react'
import { type Location, useBlocker, useLocation, useNavigate } from 'react-router'
import type { AppHistory } from './history'

/** Asks before the route changes; the answer may come later. */
export type GetUserConfirmation = (message: string, answer: (leave: boolean) => void) => void

type AddressPart = 'pathname' | 'search' | 'hash'

/** Whether something is to be asked or done before the route changes to the given one. */
type IsGuarded = (next: Location) => boolean

interface Guard {
  message: string
  when: IsGuarded
  onLeft?: () => void
  goesWith: AddressPart
}

const always = () => true
const prompts = new Set<Guard>()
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

/**
 * What shows only by the query or the fragment of the address, as some tabs do, names that part. Anywhere else another one
 * leaves nothing: a list beside the work has another filter.
 */
export const GoesWith = createContext<AddressPart>('pathname')

interface PromptProps {
  message: string
  /** Asked at the moment of leaving. It stays the same. */
  when?: IsGuarded
  /** Takes away what doesn't go with the route by itself, once the member has agreed to leave. It stays the same. */
  onLeft?: () => void
}

/** While it is mounted, the route changes only after a yes to its message. */
export function Prompt({ when = always, message, onLeft }: PromptProps) {
  const goesWith = useContext(GoesWith)
  useEffect(() => {
    const prompt = { message, when, onLeft, goesWith }
    prompts.add(prompt)
    return () => {
      prompts.delete(prompt)
    }
  }, [when, message, onLeft, goesWith])
  return null
}

/** Has what covers the screen make way, and answers whether it has. `hasAsked`: the screen below has asked before it. */
type MakeWay = (answer: (isGone: boolean) => void, hasAsked: boolean) => void
let cover: MakeWay | undefined

/**
 * For what covers the whole screen, as a drawer does on a phone: another screen would open beneath it, unseen. Returns what
 * ends that.
 */
export function coverScreen(makeWay: MakeWay) {
  cover = makeWay
  return () => {
    if (cover === makeWay) cover = undefined
  }
}

/** The message of a prompt that asks nobody: its screen needs a moment once it is sure to be left. */
export const DELAY_REDIRECT = 'delay-redirect'

/** The prompts that go with a change of the address. */
const leftBy = (current: Location, next: Location) =>
  [...prompts].filter(({ goesWith }) => next.pathname !== current.pathname || next[goesWith] !== current[goesWith])

function nextMessage(left: Iterable<Guard>, next: Location, agreed: ReadonlySet<string>) {
  const open = [...left].flatMap(({ message, when }) => (!agreed.has(message) && when(next) ? message : []))
  return open.findLast((message) => message !== DELAY_REDIRECT) ?? open[0]
}

/** Whether the member would be asked before the route changes to the given one. */
export const asksBefore = (next: Location) => nextMessage(prompts, next, new Set([DELAY_REDIRECT])) !== undefined

/** Where the browser stands in its history; not a number in the phone shell, whose history lives in memory. */
export const entryIndex = () => Number(window.history.state?.idx)
const isInMemory = () => Number.isNaN(entryIndex())

/** Returns what brings the history back to the screen after a no to the given wish: the router does so only roughly. */
function useStraightHistory(location: Location) {
  const navigate = useNavigate()
  const entry = useRef(Number.NaN)
  // biome-ignore lint/correctness/useExhaustiveDependencies: while a question stands, the browser may be elsewhere
  useEffect(() => {
    entry.current = entryIndex()
  }, [location])
  return (wish?: Location) => {
    const astray = entry.current - entryIndex()
    if (astray) window.history.go(astray) // two quick presses of the browser's buttons
    // In the phone shell, after a wish to go back from the first screen, it stands one entry further on.
    if (isInMemory() && wish?.key === location.key) leaveUnasked(() => void navigate(-1))
  }
}

interface LeaveGateProps {
  history: AppHistory
  getUserConfirmation: GetUserConfirmation
}

/** The router takes one blocker at a time: all prompts share this one. It asks one after the other until a no. */
export function LeaveGate({ history, getUserConfirmation }: LeaveGateProps) {
  const location = useLocation()
  const straightenHistory = useStraightHistory(location)
  const opensBeneath = useRef(false)
  const blocker = useBlocker(({ currentLocation, nextLocation, historyAction }) => {
    const isStraightened = nextLocation.key === currentLocation.key && !isInMemory()
    if (!isAnybodyThere || isStraightened) return false
    // What replaces an address is a screen's own doing, and nobody's wish to see another one.
    opensBeneath.current = !!cover && historyAction !== 'REPLACE'
    return opensBeneath.current || leftBy(currentLocation, nextLocation).some(({ when }) => when(nextLocation))
  })
  const latest = useLatest({ blocker, location, straightenHistory, getUserConfirmation })
  const isAsking = useRef(false)

  useEffect(() => {
    if (blocker.state !== 'blocked' || isAsking.current) return
    isAsking.current = true
    const stay = () => {
      const { blocker, location, straightenHistory } = latest.current
      isAsking.current = false
      // A way out that asks nobody has left the screen, which is still drawn: straightened by that, the browser would go back
      // to it from the sign-out of a member who has left.
      if (history.location.key !== location.key) return
      blocker.reset?.()
      straightenHistory(blocker.location)
    }
    const askNext = (agreed: ReadonlySet<string>) => {
      // The browser's buttons still work under a question: its answer holds for the newest wish.
      const { blocker, location, getUserConfirmation } = latest.current
      const next = blocker.location
      if (!next) return stay() // a way out that asks nobody has left the screen meanwhile
      const left = leftBy(location, next)
      const message = nextMessage(left, next, agreed)
      const isSure = message === undefined || message === DELAY_REDIRECT
      if (isSure && opensBeneath.current && cover)
        return cover((isGone) => {
          opensBeneath.current = !isGone
          if (isGone) askNext(agreed)
          else stay()
        }, agreed.size > 0)
      if (message !== undefined)
        return getUserConfirmation(message, (leave) => (leave ? askNext(new Set([...agreed, message])) : stay()))
      isAsking.current = false
      blocker.proceed?.()
      for (const { onLeft } of left) onLeft?.()
    }
    askNext(new Set())
  }, [blocker, latest, history])
  return null
}
