import { useImageCrop } from 'kits/session-native/useImageCrop'
import { styled } from 'kits/settings-theme/themeIndex'

const Picture = styled('img')({ display: 'block', flex: 'none', borderRadius: '50%', objectFit: 'cover' })
const Initials = styled('span', { shouldForwardProp: (name) => name !== 'colorIndex' })<{ colorIndex: number }>(
  ({ theme, colorIndex }) => ({
    display: 'flex',
    flex: 'none',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: '50%',
    backgroundColor: theme.color.indexedBackgrounds[colorIndex],
    color: '#ffffff',
    textTransform: 'uppercase',
    userSelect: 'none',
  }),
)

export interface AvatarUser {
  avatarSrc?: string | null
  displayName?: string | null
  alias?: string | null
}

export const initialsOf = ({ displayName, alias }: AvatarUser) => {
  const words = displayName?.split(/\s+/).filter(Boolean) ?? []
  // whole characters, so that an emoji is not torn apart
  return words.map((word) => [...word][0]).join('') || [...(alias ?? '')][0] || 'U'
}

export interface UserAvatarProps {
  user: AvatarUser
  /** Diameter in px. */
  size?: number
  crop?: boolean
  /** Host of the tenant's pictures. */
  cdnUrl: string
  borderColor?: string
}

/** A member's picture, or the initials on a colour that stays theirs. */
export function UserAvatar({ user, size = 38, crop = true, cdnUrl, borderColor }: UserAvatarProps) {
  const src = useImageCrop({ src: user.avatarSrc, crop, size, cdnUrl })
  const box = { width: size, height: size }
  if (src)
    return (
      <Picture
        src={src}
        alt=""
        title={user.displayName ?? undefined}
        style={{ ...box, border: borderColor && `${size / 20}px solid ${borderColor}` }}
      />
    )
  const initials = initialsOf(user)
  return (
    <Initials colorIndex={initials.charCodeAt(0) % 12} style={{ ...box, fontSize: size / 2.5 }} aria-hidden>
      {initials}
    </Initials>
  )
}
