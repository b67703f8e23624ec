import { styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'

const Block = styled('div')({
  margin: '0 0 0.5rem',
  padding: '0.5rem 6.25rem',
  '@media (max-width: 1340px)': { padding: '0.5rem' },
})

interface SectionProps {
  children?: ReactNode
  hideMarginBottom?: boolean
}

/** A block of a dashboard that has the screen to itself, in line with what its header says. */
export const Section = ({ children, hideMarginBottom = false }: SectionProps) => (
  <Block style={hideMarginBottom ? { marginBottom: 0 } : undefined}>{children}</Block>
)
