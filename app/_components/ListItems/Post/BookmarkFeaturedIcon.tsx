import { faBookmark } from '@fortawesome/free-solid-svg-icons/faBookmark'
import { faStar } from '@fortawesome/free-solid-svg-icons/faStar'
import { Icon } from 'kits/icons/iconIndex'
import { readableInk, styled } from 'kits/settings-theme/themeIndex'
import { useTranslate } from '~/_translate/useTranslate'

const Corner = styled('span')(({ theme }) => ({
  position: 'relative',
  flex: 'none',
  width: '2.5rem',
  height: '2.5rem',
  margin: '-0.625rem -0.5rem',
  color: readableInk(theme.color.primary, theme),
  '& .inner': {
    position: 'absolute',
    inset: '-0.125rem 0 auto',
    color: theme.color.white,
    fontSize: '0.5rem',
  },
  '&[data-selected]': { color: theme.color.derivedSecondaryText, '& .inner': { color: theme.color.primary } },
}))

export interface BookmarkFeaturedIconProps {
  bookmarked?: boolean | null
  featured?: boolean | null
  selected?: boolean
}

/** Marks a bookmarked or featured post, in the top right corner of its row. */
export function BookmarkFeaturedIcon({ bookmarked, featured, selected }: BookmarkFeaturedIconProps) {
  const bookmarkLabel = useTranslate({ id: 'bookmarked', defaultText: 'Bookmarked' })
  const featuredLabel = useTranslate({ id: 'featured', defaultText: 'Featured' })
  if (!bookmarked && !featured) return null
  return (
    <Corner data-selected={selected || undefined}>
      {bookmarked && <Icon icon={faBookmark} label={bookmarkLabel} />}
      {featured && <Icon icon={faStar} label={featuredLabel} className={bookmarked ? 'inner' : undefined} />}
    </Corner>
  )
}
