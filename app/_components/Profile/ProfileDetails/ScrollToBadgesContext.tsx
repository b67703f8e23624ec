import { createContext, createRef, type ReactNode, type RefObject, useContext, useState } from 'react'
import { leadTo } from '~/_helpers/leadTo'

interface ScrollToBadges {
  /** Of the section that lists the badges. */
  ref: RefObject<HTMLDivElement | null>
  scrollToBadges: () => void
}
const ScrollToBadgesContext = createContext<ScrollToBadges | null>(null)

export const useScrollToBadgesContext = () => useContext(ScrollToBadgesContext)

function createValue(): ScrollToBadges {
  const ref = createRef<HTMLDivElement>()
  return { ref, scrollToBadges: () => void (ref.current && leadTo(ref.current, null)) }
}

/** Lets a badge of the avatar lead to the section that says more about it. */
export function ScrollToBadgesContextProvider({ children }: { children: ReactNode }) {
  const [value] = useState(createValue)
  return <ScrollToBadgesContext value={value}>{children}</ScrollToBadgesContext>
}
