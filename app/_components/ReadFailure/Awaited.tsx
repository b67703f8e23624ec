import type { ReactNode } from 'react'
import { FailedRead } from './ReadFailure'
import { useMissingRead } from './useMissingRead'

interface AwaitedProps {
  read: Parameters<typeof useMissingRead>[1]
  /** It is there, however little that is. */
  isHeld: boolean
  loader: ReactNode
  children: ReactNode
}

/** Shows what was read. Until it is there: that it is on its way, or why it can't be read. */
export function Awaited({ read, isHeld, loader, children }: AwaitedProps) {
  const missing = useMissingRead(isHeld, read)
  if (isHeld) return children
  return missing.failure ? <FailedRead {...missing} /> : loader
}
