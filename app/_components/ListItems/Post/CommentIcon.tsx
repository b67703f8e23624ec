/*
 * Draws a comment bubble with its count laid over it, or nothing for a post without comments. The
 * visible text is shortened above 999, while the label keeps the full number: 1500 comments show
 * as "1k" and are announced as 1500.
 */
import { faComment } from '@fortawesome/free-solid-svg-icons/faComment'
import { Icon } from 'kits/icons/iconIndex'
import { readableInk, styled, T7 } from 'kits/settings-theme/themeIndex'
import { useTranslate } from '~/_translate/useTranslate'

const Corner = styled('span')(({ theme }) => ({
  position: 'relative',
  flex: 'none',
  width: '2.5rem',
  height: '2.5rem',
  margin: '-0.4375rem -0.5rem -0.5rem',
  color: theme.color.neutral[600],
  '&[data-is-read]': { color: readableInk(theme.color.neutral[400], theme) },
  '& > .icon': { fontSize: '1.75rem' },
}))
/**
 * Fills the corner, and its line height equals the corner's height, which centres the number
 * vertically.
 */
const Count = styled(T7)(({ theme }) => ({
  position: 'absolute',
  inset: 0,
  color: theme.color.white,
  lineHeight: '2.5rem',
  textAlign: 'center',
}))

export interface CommentIconProps {
  commentCount?: number | null
  isRead?: boolean
}

/** The number of comments in a bubble, in the bottom right corner of a post's row. */
export function CommentIcon({ commentCount, isRead }: CommentIconProps) {
  // A hook has to run on every render, so the label is made before the early return; a missing
  // count goes in as 0.
  const label = useTranslate({
    id: 'smart_comments',
    defaultText: '%{smart_count} comment |||| %{smart_count} comments',
    extraProps: { smart_count: commentCount ?? 0 },
  })
  // 0, null and undefined all end here.
  if (!commentCount) return null
  // `undefined` leaves the attribute off. React would write `false` out as "false", and
  // `[data-is-read]` would match that too.
  return (
    <Corner data-is-read={isRead || undefined}>
      <Icon icon={faComment} />
      <Count role="img" aria-label={label}>
        {commentCount > 999 ? `${Math.trunc(commentCount / 1000)}k` : commentCount}
      </Count>
    </Corner>
  )
}
