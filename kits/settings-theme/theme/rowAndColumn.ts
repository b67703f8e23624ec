import type { CSSProperties } from 'react'
import { styled } from '../styled'

interface ColumnProps {
  /** In rem. */
  gap?: number
  align?: CSSProperties['alignItems']
}

interface RowProps extends ColumnProps {
  justify?: CSSProperties['justifyContent']
  wrap?: boolean
}

const own = new Set<PropertyKey>(['as', 'gap', 'align', 'justify', 'wrap'])
const shouldForwardProp = (name: PropertyKey) => !own.has(name)

/**
 * Beside one another. Constant styles are faster where lists have hundreds of them, and keep toasts small, which the sign-in
 * loads.
 */
export const Row = styled('div', { shouldForwardProp })<RowProps>(({ gap = 0.5, align = 'center', justify, wrap }) => ({
  display: 'flex',
  flexWrap: wrap ? 'wrap' : undefined,
  alignItems: align,
  justifyContent: justify,
  gap: `${gap}rem`,
}))

/** Below one another. */
export const Column = styled('div', { shouldForwardProp })<ColumnProps>(({ gap = 0.5, align }) => ({
  display: 'flex',
  flexDirection: 'column',
  alignItems: align,
  gap: `${gap}rem`,
}))
