import { type KeyboardEvent, useRef } from 'react'

/** How long a pause ends what is typed to find an option, in ms. */
const PAUSE = 500

/** Arrows, Home, End and typing move the focus through the options; Enter chooses. */
export function useOptionKeys() {
  const typed = useRef({ text: '', at: 0 })

  const isTyping = ({ timeStamp }: KeyboardEvent) => timeStamp - typed.current.at <= PAUSE
  const findTyped = (options: HTMLElement[], current: number, event: KeyboardEvent) => {
    const letter = event.key.toLowerCase()
    const { text } = typed.current
    // the same letter again asks for the next option with it
    const search = !isTyping(event) || text === letter ? letter : text + letter
    typed.current = { text: search, at: event.timeStamp }
    const start = search.length > 1 ? current : current + 1
    return [...options.slice(start), ...options.slice(0, start)].find((option) =>
      option.textContent.trim().toLowerCase().startsWith(search),
    )
  }

  return (event: KeyboardEvent<HTMLElement>, options: HTMLElement[]) => {
    const { key } = event
    const focused = event.target as HTMLElement
    if (event.ctrlKey || event.metaKey || event.altKey) return
    if (key === ' ' && !isTyping(event)) return // the option itself takes it for a choice
    const current = options.indexOf(focused)
    const steps: Record<string, HTMLElement | undefined> = {
      ArrowDown: options[current + 1],
      ArrowUp: options[current - 1],
      Home: options[0],
      End: options.at(-1),
    }
    if (key in steps || key === 'Enter' || key === ' ') event.preventDefault()
    if (key === 'Enter') focused.click()
    else (key.length === 1 ? findTyped(options, current, event) : steps[key])?.focus()
  }
}
