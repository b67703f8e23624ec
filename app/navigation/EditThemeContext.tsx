import { createContext, type ReactNode, useContext, useMemo, useState } from 'react'
import { enumeration } from '~/types/enumeration'

export const ModeType = enumeration('view', 'edit')
export type ModeType = keyof typeof ModeType

interface EditTheme {
  /** In `edit`, elements are shown with the controls for their show/hide rules. */
  mode: ModeType
  toggleMode: () => void
}
const Context = createContext<EditTheme | null>(null)

export function EditThemeContextProvider({ children }: { children: ReactNode }) {
  const [mode, setMode] = useState<ModeType>('view')
  const value = useMemo(
    () => ({ mode, toggleMode: () => setMode((before) => (before === 'view' ? 'edit' : 'view')) }),
    [mode],
  )
  return <Context value={value}>{children}</Context>
}

/** Null outside the signed-in frame. */
export const useEditThemeContext = () => useContext(Context)
