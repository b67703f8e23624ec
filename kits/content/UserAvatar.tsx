import { lazyPart } from 'kits/loaders/lazyPart'
import { useFailedPictures } from 'kits/react-tools/failedPictures'
import { useImageCrop } from 'kits/session-native/useImageCrop'
import { useTheme } from 'kits/settings-theme/themeIndex'
import type { CSSProperties } from 'react'
import type { BadgeAward, BadgeRingProps } from './BadgeRing'
import './UserAvatar.css'

// The first screen needn't wait for the tooltips of badges.
const BadgeRing = lazyPart<BadgeRingProps>(
  async () => ({ default: (await import('./BadgeRing')).BadgeRing }),
  undefined,
  { isOptional: true },
)

export interface AvatarUser {
  id?: number
  avatarSrc?: string | null
  displayName?: string | null
  alias?: string | null
  badges?: BadgeAward[] | null
}

export const initialsOf = ({ displayName, alias }: AvatarUser) => {
  const words = `${displayName ?? ''}`.split(/\s+/).filter(Boolean)
  // whole characters, so that an emoji is not torn apart
  return words.map((word) => [...word][0]).join('') || [...`${alias ?? ''}`][0] || 'U'
}

export interface UserAvatarProps {
  user: AvatarUser
  /** Diameter in px. */
  size?: number
  crop?: boolean
  /** Host of the tenant's pictures. */
  cdnUrl: string
  badgesSettings?: { enabled?: boolean; unlimited?: boolean }
  /** Gets the id of the award. */
  onBadgeClick?: (id: number) => void
  borderColor?: string
}

/** A member's picture, or the initials on a colour that stays theirs, with their badges around it. */
export function UserAvatar({
  user,
  size = 38,
  crop = true,
  cdnUrl,
  badgesSettings: { enabled = true, unlimited = false } = {},
  onBadgeClick,
  borderColor,
}: UserAvatarProps) {
  const { indexedBackgrounds } = useTheme().color
  const src = useImageCrop({ src: user.avatarSrc, crop, size, cdnUrl })
  const [failed, noteFailure] = useFailedPictures()
  const badges = (enabled && user.badges?.filter((award) => award?.showInProfile && !award.deleted)) || []
  const { profileHighlight, profileHighlightColor } = badges[0]?.badge?.meta ?? {}
  const initials = initialsOf(user)
  return (
    <span className="avatar" style={{ '--avatar-size': `${size}px` } as CSSProperties}>
      {src && !failed.includes(src) ? (
        <img
          className="avatar-face"
          src={src}
          alt=""
          aria-hidden="true" // as the initials: the name stands beside it, and the title is for the pointer
          title={user.displayName ?? undefined}
          loading="lazy"
          style={borderColor ? { borderWidth: size / 20, borderColor } : undefined}
          onError={() => noteFailure(src)}
        />
      ) : (
        <span
          className="avatar-face"
          aria-hidden="true"
          // three letters and more shrink to stay within the circle
          style={{
            backgroundColor: indexedBackgrounds[initials.charCodeAt(0) % 12],
            fontSize: size / Math.max(2.5, initials.length),
          }}
        >
          {initials}
        </span>
      )}
      {profileHighlight && profileHighlightColor && (
        <span className="avatar-highlight" style={{ borderColor: profileHighlightColor }} />
      )}
      {badges.length > 0 && (
        <BadgeRing visibleBadges={badges} size={size} unlimitedBadges={unlimited} onBadgeClick={onBadgeClick} />
      )}
    </span>
  )
}
