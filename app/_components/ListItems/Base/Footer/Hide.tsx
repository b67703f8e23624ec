/*
 * Draws the label, if there is one, and an upward arrow under a dividing line.
 */
import { faChevronUp } from '@fortawesome/free-solid-svg-icons/faChevronUp'
import { Icon } from 'kits/icons/iconIndex'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'

/**
 * The negative margin cancels the bar's 0.5rem padding, so the line spans its full width. Without
 * a label the arrow is centred.
 */
const Box = styled('span')(({ theme }) => ({
  display: 'flex',
  flex: 1,
  alignItems: 'center',
  justifyContent: 'space-between',
  alignSelf: 'stretch',
  margin: '0 -0.5rem',
  padding: '0 0.5rem',
  borderTop: `1px solid ${theme.color.neutral[200]}`,
  '& > :only-child': { margin: '0 auto' },
}))

/** What the bar of an open footer holds. */
export const Hide = ({ label }: { label?: ReactNode }) => (
  <Box>
    {label && <T6>{label}</T6>}
    <Icon icon={faChevronUp} size={1.25} />
  </Box>
)
