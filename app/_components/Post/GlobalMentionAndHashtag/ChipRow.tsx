/*
 * Draws what the tags and mentions of a post share: chips that are buttons, in a wrapping row that
 * begins with a heading.
 */
import { Row, styled, T6 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'

/**
 * The hover colour is kept to devices that can hover, as a tap on a touch screen may otherwise
 * leave it standing.
 */
export const ChipButton = styled('button')(({ theme: { color, font } }) => ({
  minHeight: '2rem',
  padding: '0.25rem 0.5rem',
  border: 0,
  borderRadius: 6,
  background: color.neutral[100],
  color: color.neutral[600],
  font: `${font.style} bold 0.875rem/1.25rem ${font.family}`,
  overflowWrap: 'anywhere',
  cursor: 'pointer',
  transition: 'background-color 150ms',
  '@media (hover: hover)': { '&:hover': { background: color.neutral[200] } },
}))

/** What belongs to a post, behind its heading. */
export const ChipRow = ({ heading, children }: { heading: ReactNode; children: ReactNode }) => (
  <Row wrap>
    <T6>{heading}:</T6>
    {children}
  </Row>
)
