/*
 * Picks at most one label for a member and draws it. The order of the checks decides: a disabled
 * owner shows `Disabled`, an external owner shows `Owner`. The same text selects the colours
 * through `data-badge`, so renaming `Owner` means changing the style too.
 */
import { styled, TextBadge } from 'kits/settings-theme/themeIndex'

const Label = styled(TextBadge)(({ theme: { color } }) => ({
  flex: 'none',
  marginLeft: 'auto',
  padding: '0.25rem 0.5rem',
  borderRadius: '0.375rem',
  background: color.neutral[600],
  color: color.white,
  '&[data-badge=Owner]': { background: color.primary, color: color.primaryText },
}))

interface MemberState {
  disabled?: boolean | null
  isRoomAdmin?: boolean | null
  external?: boolean | null
}

/** The most telling of what a member is. */
export function getBadge({ disabled, isRoomAdmin, external }: MemberState) {
  if (disabled) return 'Disabled'
  if (isRoomAdmin) return 'Owner'
  return external ? 'External' : undefined
}

export const Badge = ({ badge }: { badge?: string }) => (badge ? <Label data-badge={badge}>{badge}</Label> : null)
