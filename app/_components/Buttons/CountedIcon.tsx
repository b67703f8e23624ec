/*
 * Lays a number over a corner of whatever it wraps, which alone sets the size of the whole; a null
 * or missing count draws nothing, like 0.
 */
import { styled, TextBadge } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'

const Box = styled('span')({ position: 'relative', display: 'inline-flex' })
/**
 * Presses go through the number to what lies beneath it. One digit keeps it at 1rem, longer
 * numbers widen it.
 */
const Counter = styled(TextBadge)(({ theme: { color } }) => ({
  position: 'absolute',
  right: 0,
  bottom: 0,
  boxSizing: 'border-box',
  minWidth: '1rem',
  padding: '0 0.125rem',
  borderRadius: '0.5rem',
  background: color.neutral[500],
  color: color.white,
  fontSize: '0.7rem',
  lineHeight: '1rem',
  textAlign: 'center',
  pointerEvents: 'none',
}))

/** An icon with a number at its lower right, unless that is 0. */
export const CountedIcon = ({ count, children }: { count?: number | null; children: ReactNode }) => (
  <Box>
    {children}
    {!!count && <Counter>{count}</Counter>}
  </Box>
)
