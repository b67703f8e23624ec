import { useEffect, useEffectEvent, useRef } from 'react'
import { useBlocker } from 'react-router'

/** Asks before the route changes; the answer may come later. */
export type GetUserConfirmation = (message: string, answer: (leave: boolean) => void) => void

const prompts = new Set<{ message: string }>()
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

/** While mounted and active, the route changes only after a yes to its message. */
export function Prompt({ when = true, message }: { when?: boolean; message: string }) {
  useEffect(() => {
    if (!when) return
    const prompt = { message }
    prompts.add(prompt)
    return () => {
      prompts.delete(prompt)
    }
  }, [when, message])
  return null
}

/** The router takes one blocker at a time: all prompts share this one, which the newest of them asks through. */
export function LeaveGate({ getUserConfirmation }: { getUserConfirmation: GetUserConfirmation }) {
  const blocker = useBlocker(() => isAnybodyThere && prompts.size > 0)
  const blocked = useRef(blocker)
  const isAsking = useRef(false)
  const ask = useEffectEvent(getUserConfirmation)
  useEffect(() => {
    blocked.current = blocker
    // The browser's buttons still work under the question: its answer then holds for the newest wish.
    if (blocker.state !== 'blocked' || isAsking.current) return
    const last = [...prompts].at(-1)
    if (!last) return blocker.proceed()
    isAsking.current = true
    ask(last.message, (leave) => {
      if (!isAsking.current) return
      isAsking.current = false
      if (leave) blocked.current.proceed?.()
      else blocked.current.reset?.() // also puts back the address that the browser's own buttons have changed
    })
  }, [blocker])
  return null
}
