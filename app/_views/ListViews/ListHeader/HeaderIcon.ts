import { cardShadow, readableInk, styled } from 'kits/settings-theme/themeIndex'

/** The square at the top left of a list's header. */
export const HeaderIcon = styled('div')(({ theme }) => ({
  flex: 'none',
  width: '2.5rem',
  height: '2.5rem',
  overflow: 'hidden',
  borderRadius: 6,
  background: theme.color.white,
  color: readableInk(theme.color.primary, theme),
  boxShadow: cardShadow(theme),
}))
