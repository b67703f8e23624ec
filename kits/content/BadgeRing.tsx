/*
 * Sets badges in a circle around an avatar, each with a tooltip that explains it. `BadgeRing`
 * picks the awards to draw, `ringOffset` turns each one's index into a place, and `RingBadge`
 * draws it there as a button or a plain image. Sizes and distances all follow from the avatar's
 * diameter.
 */
import { IconImageSvgPreview, type SvgIconRecord } from 'kits/icons/iconIndex'
import { useTheme } from 'kits/settings-theme/themeIndex'
import type { CSSProperties } from 'react'
import { DescriptionTooltip } from './DescriptionTooltip'
import { stripTags } from './stripTags'

export interface Badge {
  name?: string | null
  /** HTML. */
  description?: string | null
  iconUrl?: string | null
  svgIcon?: SvgIconRecord | null
  meta?: { profileHighlight?: boolean; profileHighlightColor?: string } | null
}

/** A badge as one member holds it. */
export interface BadgeAward {
  id: number
  showInProfile?: boolean | null
  deleted?: boolean | null
  badge?: Badge | null
}

/** Where a badge's centre lies, seen from the avatar's: from the lower right upwards, eight to the circle. */
export function ringOffset(index: number, totalBadges: number, size: number) {
  // Steps are 45° up to eight badges and shrink beyond that, to 30° for twelve. CSS counts y
  // downwards, so the first, at 45°, lies lower right: for a size of 100 both offsets are about
  // 42. The second of eight is at 0°, with x 60 and y 0.
  const angle = ((45 - index * (360 / Math.max(8, totalBadges))) * Math.PI) / 180
  return { x: Math.cos(angle) * 0.6 * size, y: Math.sin(angle) * 0.6 * size }
}

interface RingProps {
  /** Diameter of the avatar in px. */
  size: number
  /**
   * Gets the id of the award. Without it badges are images that can't be focused or clicked.
   */
  onBadgeClick?: (id: number) => void
}

interface RingBadgeProps extends RingProps {
  id: number
  badge: Badge
  index: number
  totalBadges: number
}

function RingBadge({ id, badge, size, index, totalBadges, onBadgeClick }: RingBadgeProps) {
  const { white } = useTheme().color
  const { x, y } = ringOffset(index, totalBadges, size)
  const name = badge.name ?? ''
  const look = { className: 'avatar-badge-icon', 'aria-label': name }
  const icon = <IconImageSvgPreview src={badge.iconUrl} svgIcon={badge.svgIcon} size={Math.floor(0.75 * size)} />
  // The cast is needed because `CSSProperties` doesn't know custom properties such as
  // `--avatar-page`.
  const place = { left: `calc(50% + ${x}px)`, top: `calc(50% + ${y}px)`, '--avatar-page': white } as CSSProperties
  return (
    <span className="avatar-badge" style={place}>
      <DescriptionTooltip title={name} description={badge.description}>
        {onBadgeClick ? (
          <button
            type="button"
            {...look}
            aria-description={badge.description ? stripTags(badge.description) : undefined}
            onClick={() => onBadgeClick(id)}
          >
            {icon}
          </button>
        ) : (
          <span role="img" {...look}>
            {icon}
          </span>
        )}
      </DescriptionTooltip>
    </span>
  )
}

export interface BadgeRingProps extends RingProps {
  /**
   * Drawn as given: `deleted` and `showInProfile` aren't looked at here, so the caller has to
   * filter.
   */
  visibleBadges: BadgeAward[]
  /** Draws all of them instead of the first. */
  unlimitedBadges?: boolean
}

export function BadgeRing({ visibleBadges, unlimitedBadges, ...ring }: BadgeRingProps) {
  // Cut before the ring is laid out, so the angles follow from the number drawn and not from the
  // number held.
  const drawn = unlimitedBadges ? visibleBadges : visibleBadges.slice(0, 1)
  // An award without a badge draws nothing but keeps its index, which leaves a gap in the ring.
  return drawn.map(
    ({ id, badge }, index) =>
      badge && <RingBadge key={id} id={id} badge={badge} index={index} totalBadges={drawn.length} {...ring} />,
  )
}
