import { styled } from 'kits/settings-theme/themeIndex'
import { ProfileIcon } from '~/_components/User/ProfileIcon'
import type { CommentNode } from '~/graphql/hooks/posts/postsHooksIndex'

const SIZE = '2rem'

const Square = styled('span')(({ theme }) => ({
  position: 'relative',
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  width: SIZE,
  height: SIZE,
  borderRadius: theme.shape.borderRadius,
  background: theme.color.primary,
}))
/** Another square looks out from behind it. */
const Reply = styled('span')(({ theme }) => ({
  position: 'relative',
  flexShrink: 0,
  width: '2.5rem',
  height: '2.5rem',
  '&::before': {
    content: '""',
    position: 'absolute',
    inset: '0.5rem 0 0 0.5rem',
    borderRadius: theme.shape.borderRadius,
    background: theme.color.neutral[200],
  },
}))

/** The author of a comment, or of a reply. */
export function CommentProfileIcon({ comment: { user }, inner }: { comment: CommentNode; inner: boolean }) {
  if (!user) return null
  const square = (
    <Square>
      <ProfileIcon user={user} size={24} />
    </Square>
  )
  return inner ? <Reply>{square}</Reply> : square
}
