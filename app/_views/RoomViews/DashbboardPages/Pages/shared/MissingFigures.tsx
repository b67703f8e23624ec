import { Loader } from 'kits/loaders/loaderIndex'
import type { ReactNode } from 'react'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useMissingRead } from '~/_components/ReadFailure/useMissingRead'
import { Section } from './Section'

interface MissingFiguresProps {
  /** They are held: what is read anew behind them changes them in place. */
  hasFigures: boolean
  /** What the query tells of itself. */
  loading: boolean
  error?: Error
  refetch: () => unknown
  /** Draws the figures. */
  children: ReactNode
}

/** Stands for figures until they have come, or says why they don't. */
export function MissingFigures({ hasFigures, children, ...read }: MissingFiguresProps) {
  const missing = useMissingRead(hasFigures, read)
  if (hasFigures) return children
  return <Section>{missing.failure ? <FailedRead {...missing} /> : <Loader isRelative />}</Section>
}
