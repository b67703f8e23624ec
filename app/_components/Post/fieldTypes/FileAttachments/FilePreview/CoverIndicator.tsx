import { styled, TextBadge } from 'kits/settings-theme/themeIndex'

const Badge = styled(TextBadge)({
  position: 'absolute',
  right: '0.5rem',
  bottom: '0.5rem',
  padding: '0.25rem 0.5rem',
  borderRadius: 6,
  background: 'rgb(0 0 0 / 70%)', // over pictures of any colour, in light and dark
  color: '#fff',
  pointerEvents: 'none',
})

/** Marks the picture around as the post's cover. */
export const CoverIndicator = ({ isCover }: { isCover: boolean }) =>
  isCover ? <Badge>Current cover image</Badge> : null
