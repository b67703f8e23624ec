import { createContext, type ReactNode, useContext, useMemo } from 'react'
import { useCheckForUpdate } from './useCheckForUpdate'
import { useUpdateByHand } from './useUpdateByHand'

interface NativeUpdate {
  /** Set by an update that the member started by hand, for as long as it runs. */
  isUpdating: { current: boolean }
  /** Starts one. It goes on when the screen that asked for it is left. */
  updateByHand: () => Promise<void>
}

const NativeUpdateContext = createContext<NativeUpdate>({
  isUpdating: { current: false },
  updateByHand: async () => {},
})

export const useNativeUpdateContext = () => useContext(NativeUpdateContext)

export function NativeUpdateContextProvider({ children }: { children: ReactNode }) {
  const { isUpdating } = useCheckForUpdate()
  const updateByHand = useUpdateByHand(isUpdating)
  const value = useMemo(() => ({ isUpdating, updateByHand }), [isUpdating, updateByHand])
  return <NativeUpdateContext value={value}>{children}</NativeUpdateContext>
}
