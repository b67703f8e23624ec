import { type FocusEvent, useEffect, useRef } from 'react'
import { useCommentWriting, useGlobalCommentContext } from './GlobalCommentContext'

/** A tap on glass presses something only a moment after the focus has gone. */
const TAP = 100

/** Tells as long as the member stands in a field: no old draft may open in its place then. For `onFocus` of the field. */
export function useVisit() {
  const writing = useCommentWriting()
  const key = useGlobalCommentContext((state) => state.key)
  const look = useRef<() => void>(undefined)
  // A field that goes with the focus may tell nobody.
  useEffect(() => () => look.current?.(), [])

  return ({ currentTarget: field }: FocusEvent<HTMLElement>) => {
    if (look.current) return
    const endVisit = writing.visit(key)
    const watch = new AbortController()
    let timer: ReturnType<typeof setTimeout>
    const hasLeft = () => {
      const { activeElement } = document
      // The editor's own layers stand outside of the screen, or of a dialog's post.
      const isElsewhere = activeElement === document.body || !!activeElement?.closest('main, article')
      return isElsewhere && !field.contains(activeElement)
    }
    const lookSoon = () => {
      clearTimeout(timer)
      timer = setTimeout(() => {
        // What is being pressed would go from under the pointer.
        if (document.querySelector(':active')) return lookSoon()
        if (!hasLeft()) return
        watch.abort()
        look.current = undefined
        endVisit()
      }, TAP)
    }
    look.current = lookSoon
    for (const type of ['focusin', 'focusout']) document.addEventListener(type, lookSoon, { signal: watch.signal })
  }
}
