/*
 * Carries the number of likes past the components in between, down to the button that shows it.
 */
import { createContext, type ReactNode, useContext, useMemo } from 'react'

interface LikesWidgetContextState {
  totalLikes: number
}

const LikesWidgetContext = createContext<LikesWidgetContextState | undefined>(undefined)

interface LikesWidgetContextProviderProps extends LikesWidgetContextState {
  children: ReactNode
}

export function LikesWidgetContextProvider({ totalLikes, children }: LikesWidgetContextProviderProps) {
  // Keeps the same object while the number is unchanged, so that readers aren't drawn again merely
  // because the provider was.
  const value = useMemo(() => ({ totalLikes }), [totalLikes])
  return <LikesWidgetContext value={value}>{children}</LikesWidgetContext>
}

export const useLikesWidgetContext = () => useContext(LikesWidgetContext)
