import { createContext, type ReactNode, useContext, useMemo, useState } from 'react'

interface Blur {
  /** The right drawer is faded, since the pointer is over the screen beside it. */
  isRightDrawerBlurred: boolean
  setIsRightDrawerBlurred: (value: boolean) => void
}
const Context = createContext<Blur | null>(null)

export function BlurContextProvider({ children }: { children: ReactNode }) {
  const [isRightDrawerBlurred, setIsRightDrawerBlurred] = useState(false)
  const value = useMemo(() => ({ isRightDrawerBlurred, setIsRightDrawerBlurred }), [isRightDrawerBlurred])
  return <Context value={value}>{children}</Context>
}

/** Null outside the signed-in frame. */
export const useBlurContext = () => useContext(Context)
