import { type ReactNode, useRef } from 'react'
import { useScreenHead } from './useScreenHead'

/** The last of what stands at the top of its screen: notices that stay for long begin below it. */
export function ScreenHead({ children }: { children: ReactNode }) {
  const place = useRef<HTMLDivElement>(null)
  useScreenHead(place)
  return <div ref={place}>{children}</div>
}
