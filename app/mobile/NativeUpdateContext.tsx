import { createContext, type ReactNode, useContext, useMemo } from 'react'
import { useCheckForUpdate } from './useCheckForUpdate'

interface NativeUpdate {
  /** Set by an update that the member started by hand, for as long as it runs. */
  isUpdating: { current: boolean }
}

const NativeUpdateContext = createContext<NativeUpdate>({ isUpdating: { current: false } })

export const useNativeUpdateContext = () => useContext(NativeUpdateContext)

export function NativeUpdateContextProvider({ children }: { children: ReactNode }) {
  const { isUpdating } = useCheckForUpdate()
  return <NativeUpdateContext value={useMemo(() => ({ isUpdating }), [isUpdating])}>{children}</NativeUpdateContext>
}
