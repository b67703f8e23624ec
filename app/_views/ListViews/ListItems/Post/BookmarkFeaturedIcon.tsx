/*
 * Picks the corner icon of a post's row from two flags: bookmarked alone gives a bookmark,
 * featured alone a star, and both a bookmark with a small star in it. With neither, React gets a
 * falsy value and draws nothing.
 */
import { faBookmark } from '@fortawesome/free-solid-svg-icons/faBookmark'
import { faStar } from '@fortawesome/free-solid-svg-icons/faStar'
import { Icon } from 'kits/icons/iconIndex'
import { readableInk, styled } from 'kits/settings-theme/themeIndex'

/**
 * The negative margins make the 2.5rem box count for less in the row: 1.25rem in height (2.5 - 2 ×
 * 0.625) and 1.5rem in width.
 */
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
export const BookmarkFeaturedIcon = ({ bookmarked, featured, selected }: BookmarkFeaturedIconProps) =>
  (bookmarked || featured) && (
    <Corner data-selected={selected || undefined}>
      <Icon icon={bookmarked ? faBookmark : faStar} />
      {bookmarked && featured && <Icon icon={faStar} className="inner" />}
    </Corner>
  )
