import { useEffect, useRef } from 'react'
import { useBlocker } from 'react-router'

/** Asks before the route changes; the answer may come later. */
export type GetUserConfirmation = (message: string, answer: (leave: boolean) => void) => void

const prompts = new Set<{ message: string }>()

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
  const blocker = useBlocker(() => prompts.size > 0)
  const ask = useRef(getUserConfirmation)
  useEffect(() => {
    ask.current = getUserConfirmation
  })
  useEffect(() => {
    const last = [...prompts].at(-1)
    if (blocker.state !== 'blocked') return
    if (!last) return blocker.proceed()
    let answered = false
    ask.current(last.message, (leave) => {
      if (answered) return
      answered = true
      if (leave) blocker.proceed()
      else blocker.reset() // also puts back the address that the browser's own buttons have changed
    })
  }, [blocker])
  return null
}
