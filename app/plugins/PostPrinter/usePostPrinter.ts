import { type RefObject, useEffect, useRef, useState } from 'react'
import { useReactToPrint } from 'react-to-print'

/** Nobody tells when the browser's dialog is there. */
const PREPARATION = 800

/** Hands an element to the browser's printing, as it stands on the screen. */
export function usePostPrinter({ printableContentRef }: { printableContentRef: RefObject<HTMLElement | null> }) {
  const print = useReactToPrint({ contentRef: printableContentRef })
  const [loading, setLoading] = useState(false)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])

  const onPrint = () => {
    if (loading) return // it would print twice
    setLoading(true)
    print()
    timer.current = setTimeout(() => setLoading(false), PREPARATION)
  }
  return { onPrint, loading }
}
