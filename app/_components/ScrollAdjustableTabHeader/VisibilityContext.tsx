import { createContext, type ReactNode, useContext, useMemo, useState } from 'react'

interface Visibility {
  /** Whether the watched part of the header is on the screen. */
  visible: boolean
  setVisible: (visible: boolean) => void
}

const ScrollAdjustableTabHeaderVisibilityContext = createContext<Visibility | undefined>(undefined)

export const useVisibilityContext = () => useContext(ScrollAdjustableTabHeaderVisibilityContext)

/** Lets floating actions give way to a part of the header that does the same. */
export function ScrollAdjustableTabHeaderVisibilityContextProvider({ children }: { children: ReactNode }) {
  const [visible, setVisible] = useState(true) // as it mostly is at first: the actions needn't come to go at once
  const visibility = useMemo(() => ({ visible, setVisible }), [visible])
  return (
    <ScrollAdjustableTabHeaderVisibilityContext value={visibility}>
      {children}
    </ScrollAdjustableTabHeaderVisibilityContext>
  )
}
