import { useDebounce } from 'kits/react-tools/useDebounce'
import { useLatest } from 'kits/react-tools/useLatest'
import { useOutsideChange } from 'kits/react-tools/useOutsideChange'
import { useEffect, useEffectEvent, useRef } from 'react'
import { exchangeAddresses, findNewAddresses, type NewAddresses } from './imageAddresses'

interface EditorText {
  value?: string
  defaultValue: string
  onChange: (html: string) => void
  /** Owners who don't store images say nothing. */
  doneUploading?: boolean
  /** Shows another text in place of this one. */
  show: (html: string) => void
  /** Shows images of the text from elsewhere. What was typed last has been told to `change` then. */
  exchangeImages: (addresses: NewAddresses) => void
}

/** Holds the text that the editor shows. Its owner hears of it once typing pauses. */
export function useEditorText({ value, defaultValue, onChange, doneUploading, show, exchangeImages }: EditorText) {
  const held = useRef(value || defaultValue)
  const isTouched = useRef(false)
  const unreported = useRef(false)
  const latest = useLatest(onChange)
  /** The owner's other texts wait while pasted images upload: they would take these out of the text. */
  const isUploading = useRef(false)
  const waiting = useRef<string>(undefined)

  const take = (text: string) => {
    waiting.current = undefined
    unreported.current = false
    held.current = text
    show(text)
  }
  const noteReport = useOutsideChange(value, (given, known) => {
    const text = given || (isTouched.current ? given : defaultValue)
    if (text === undefined || text === held.current) return
    // Stored images come back within a text that may be older than this one.
    for (const before of [...known].reverse()) {
      const addresses = before && findNewAddresses(before, text)
      if (!addresses) continue
      exchangeImages(addresses)
      held.current = exchangeAddresses(held.current, addresses)
      if (held.current !== text) reportSoon()
      return
    }
    if (isUploading.current) waiting.current = text
    else take(text)
  })
  const report = () => {
    if (!unreported.current) return
    unreported.current = false
    waiting.current = undefined
    noteReport(held.current)
    latest.current(held.current)
  }
  const reportLater = useDebounce(report, 300)
  const reportSoon = () => {
    unreported.current = true
    reportLater()
  }

  const finishUpload = useEffectEvent(() => {
    isUploading.current = false
    if (waiting.current !== undefined) take(waiting.current)
  })
  useEffect(() => {
    // whenever it is drawn: some pasted images need no upload
    if (doneUploading) finishUpload()
  })

  return {
    held,
    /** What was typed. */
    change(html: string) {
      if (html === held.current) return
      held.current = html
      isTouched.current = true
      reportSoon()
    },
    /** Reports at once what still waits. */
    report,
    /** Images show from where only this device finds them, until the owner has stored them. */
    startUpload() {
      isUploading.current = doneUploading !== undefined // else nobody would end it
    },
    /** Forgets what still waits, and the text. */
    reset() {
      held.current = ''
      isTouched.current = true
      unreported.current = false
      waiting.current = undefined
    },
  }
}
