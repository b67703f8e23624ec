import { createContext, type ReactNode, useContext, useMemo, useState } from 'react'
import { useSplitPaneContext } from '~/navigation/SplitPane'

interface ActionButtonsVisibility {
  /** Whether the post's floating actions show. */
  visible: boolean
  /** For the header's buttons, which the floating ones stand in for: true when they leave the screen. */
  setVisible: (visible: boolean) => void
}
const Context = createContext<ActionButtonsVisibility | undefined>(undefined)

export function ActionButtonsVisibilityContextProvider({ children }: { children: ReactNode }) {
  const { showDetails } = useSplitPaneContext()
  const [isWanted, setVisible] = useState(false)
  const visible = isWanted && showDetails
  const value = useMemo(() => ({ visible, setVisible }), [visible])
  return <Context value={value}>{children}</Context>
}

/** Only for what stands within an open post. */
export const useVisibilityContext = () => useContext(Context) as ActionButtonsVisibility
