/*
 * Sets dashboard content in a padded block that vanishes when nothing is drawn inside it, and lets
 * the caller drop the space below.
 */
import { styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'

const Block = styled('div')({
  margin: '0 0 1.5rem',
  padding: '0.5rem 2.25rem',
  transition: 'padding 0.2s, margin 0.2s',
  '&:empty': { display: 'none' },
  '@media (max-width: 1340px)': { padding: '0.5rem' },
  '@media (prefers-reduced-motion: reduce)': { transition: 'none' },
})

interface SectionProps {
  children?: ReactNode
  /**
   * Applied as an inline style, which wins over the margin of the styled block.
   */
  hideMarginBottom?: boolean
}

/** A block of a dashboard that stands beside a list. */
export const Section = ({ children, hideMarginBottom = false }: SectionProps) => (
  <Block style={hideMarginBottom ? { marginBottom: 0 } : undefined}>{children}</Block>
)
