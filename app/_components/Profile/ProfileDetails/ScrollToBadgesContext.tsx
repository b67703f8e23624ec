import type { ReactNode } from 'react'

export const ScrollToBadgesContextProvider = ({ children }: { children: ReactNode }) => children
