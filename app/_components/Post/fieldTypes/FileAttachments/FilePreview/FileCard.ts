import { cardShadow, styled } from 'kits/settings-theme/themeIndex'

/** A file in a list that is edited. */
export const FileCard = styled('div')(({ theme }) => ({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.5rem',
  boxSizing: 'border-box',
  padding: '0.5rem',
  borderRadius: 6,
  background: theme.color.white,
  boxShadow: cardShadow(theme),
}))

/** Its picture, if it has one, and its name. */
export const FileHead = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.5rem' })
