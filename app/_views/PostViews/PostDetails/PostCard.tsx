import { ContentLoader } from 'kits/loaders/loaderIndex'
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
}))
export const CardColumn = styled(MaxWidthContainer)({ display: 'flex', flexDirection: 'column', gap: '1rem' })

const Lines = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.5rem', minHeight: '10rem' })

/** Stands where the fields of the post will appear. */
export const FieldsPlace = () => (
  <Lines>
    <ContentLoader width="100%" />
    <ContentLoader width="100%" />
    <ContentLoader width="60%" />
  </Lines>
)
