/*
 * A small grey icon to stand behind a caption, with an invisible touch area reaching past its
 * edges.
 */
import { Icon } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'

export const InfoIcon = styled(Icon)(({ theme }) => ({
  position: 'relative',
  marginLeft: '0.25rem',
  borderRadius: 6,
  fontSize: '0.875rem',
  color: theme.color.neutral[500],
  // big enough for a thumb
  '&::after': { content: '""', position: 'absolute', inset: '-0.625rem' },
}))
