import { useDebounce } from 'kits/react-tools/useDebounce'
import { useLatest } from 'kits/react-tools/useLatest'
import { useOutsideChange } from 'kits/react-tools/useOutsideChange'
import { useRef } from 'react'

interface EditorText {
  value?: string
  defaultValue: string
  onChange: (html: string) => void
  /** Takes the text that the owner sets. */
  show: (html: string) => void
}

/** Carries the text from the editor to its owner, who hears of it once typing pauses. */
export function useEditorText({ value, defaultValue, onChange, show }: EditorText) {
  /** What the editor holds now. */
  const held = useRef(value || defaultValue)
  const isTouched = useRef(false)
  const unreported = useRef(false)
  const latest = useLatest(onChange)

  const noteReport = useOutsideChange(value, (given) => {
    const text = given || (isTouched.current ? given : defaultValue)
    if (text === undefined || text === held.current) return
    unreported.current = false
    held.current = text
    show(text)
  })
  const report = () => {
    if (!unreported.current) return
    unreported.current = false
    noteReport(held.current)
    latest.current(held.current)
  }
  const reportSoon = useDebounce(report, 300)

  return {
    held,
    /** What was typed. */
    change(html: string) {
      if (html === held.current) return
      held.current = html
      isTouched.current = true
      unreported.current = true
      reportSoon()
    },
    /** Reports at once what still waits. */
    report,
    /** Forgets what still waits, and the text. */
    reset() {
      held.current = ''
      isTouched.current = true
      unreported.current = false
    },
  }
}
