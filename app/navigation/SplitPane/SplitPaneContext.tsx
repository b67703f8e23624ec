import { createContext, type ReactNode, useCallback, useContext, useMemo, useRef, useState } from 'react'

interface SplitPaneState {
  /** On a phone: the details are shown, not the list. */
  showDetails: boolean
  setShowDetails: (show: boolean, animate?: boolean) => void
  /** Whether the next change of slide is animated. */
  animate: boolean
  /** The list is to load its data anew. */
  shouldRefetchList: boolean
  setShouldRefetchList: (value: boolean) => void
}

const WARN_MESSAGE = 'You need to set SplitPaneContext as a parent of your component'
const warn = () => console.warn(WARN_MESSAGE)

const Context = createContext<SplitPaneState>({
  showDetails: true, // what stands in no pane, as in a dialog, is seen
  setShowDetails: warn,
  animate: true,
  shouldRefetchList: false,
  setShouldRefetchList: warn,
})
/** It stays the same while the panes change. */
const Operations = createContext<Pick<SplitPaneState, 'setShowDetails' | 'setShouldRefetchList'> | null>(null)

/** How long an unanimated change keeps the next ones from being animated, in ms. */
const STILL = 100

interface SplitPaneContextProviderProps {
  /** Read once. */
  showDetails?: boolean
  children: ReactNode
}

export function SplitPaneContextProvider({ showDetails: atFirst = false, children }: SplitPaneContextProviderProps) {
  const [{ showDetails, animate }, show] = useState({ showDetails: atFirst, animate: true })
  const [shouldRefetchList, setShouldRefetchList] = useState(false)
  const stillUntil = useRef(0)
  const setShowDetails = useCallback((next: boolean, isAnimated = true) => {
    const now = performance.now()
    if (!isAnimated) stillUntil.current = now + STILL
    const animate = now >= stillUntil.current // told here: on a slow phone, the change may be drawn later than that
    show((before) => (before.showDetails === next ? before : { showDetails: next, animate }))
  }, [])
  const operations = useMemo(() => ({ setShowDetails, setShouldRefetchList }), [setShowDetails])
  const value = useMemo(
    () => ({ showDetails, animate, shouldRefetchList, ...operations }),
    [showDetails, animate, shouldRefetchList, operations],
  )
  return (
    <Operations value={operations}>
      <Context value={value}>{children}</Context>
    </Operations>
  )
}

export const useSplitPaneContext = () => useContext(Context)
/** For rows and handlers, which the panes needn't draw anew. Null where there are none, as in a dialog. */
export const useSplitPaneOperations = () => useContext(Operations)
export const useSetShowDetails = () => useSplitPaneOperations()?.setShowDetails ?? warn
