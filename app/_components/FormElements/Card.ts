import { cardShadow, styled } from 'kits/settings-theme/themeIndex'

/** What belongs together on a screen of fields and facts. */
export const Card = styled('div')(({ theme }) => ({
  display: 'flex',
  flexDirection: 'column',
  gap: '1rem',
  padding: '1rem',
  borderRadius: 6,
  background: theme.color.white,
  boxShadow: cardShadow(theme),
}))
