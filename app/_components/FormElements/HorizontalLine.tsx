/*
 * Draws a full-width rule whose visible line is its top border. `styles` land inline, so they win
 * over the margin and colour set here.
 */
import { styled } from 'kits/settings-theme/themeIndex'
import type { CSSProperties } from 'react'

const Line = styled('hr')(({ theme }) => ({
  width: '100%',
  height: '0.0625rem',
  boxSizing: 'border-box',
  margin: '1rem 0',
  padding: 0,
  border: 0,
  borderTop: `0.0625rem solid ${theme.color.neutral[400]}`,
}))

interface HorizontalLineProps {
  /** Over its own. */
  styles?: CSSProperties
}

export const HorizontalLine = ({ styles }: HorizontalLineProps) => <Line style={styles} />
