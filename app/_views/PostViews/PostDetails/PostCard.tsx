import { cardShadow, styled } from 'kits/settings-theme/themeIndex'
import { MaxWidthContainer } from './MaxWidthContainer'

export const PostCard = styled('article')(({ theme }) => ({
  position: 'relative',
  padding: '1rem',
  borderRadius: theme.shape.borderRadius,
  background: theme.color.white,
  color: theme.color.neutral[600],
  boxShadow: cardShadow(theme),
  overflowWrap: 'anywhere',
  scrollMarginTop: '20px',
  // there, a dialog's own button lies over the corner, where only the band of some posts needs no room
  [`@media ${theme.mediaBreakpoints.mobile}`]: {
    '[role=dialog] &:not(:has([data-labelled]))': { paddingTop: '2.125rem' },
  },
}))
export const CardColumn = styled(MaxWidthContainer)({ display: 'flex', flexDirection: 'column', gap: '1rem' })
