import KitTab, { type TabProps as KitTabProps } from '@mui/material/Tab'
import { styled, T6, TextBadge } from 'kits/settings-theme/themeIndex'
import { type ReactNode, type SyntheticEvent, useContext } from 'react'
import { BarLinks, panelId, tabId } from './selection'

export interface BadgedTabProps extends Omit<KitTabProps, 'children' | 'onChange' | 'value'> {
  /** A counter behind the label. */
  badgeText?: ReactNode
  // The bar gives these to its direct children; what stands between must hand them on.
  value?: number
  selected?: boolean
  textColor?: 'primary' | 'secondary' | 'inherit'
  fullWidth?: boolean
  onChange?: (event: SyntheticEvent, index: number) => void
}

const Row = styled('span')({ display: 'flex', alignItems: 'center', gap: '0.5rem', whiteSpace: 'nowrap' })
const Badge = styled(TextBadge)(({ theme: { color } }) => ({
  boxSizing: 'border-box',
  minWidth: '1.25rem',
  padding: '0.25rem 0.375rem',
  borderRadius: '0.625rem',
  background: color.white,
  color: color.neutral[600],
  '.Mui-selected &': { background: color.primary, color: color.primaryText },
}))

const Frame = styled(KitTab)({
  flexShrink: 0,
  minWidth: 'max-content',
  padding: '0 0.75rem',
  textTransform: 'none',
  outlineOffset: '-0.25rem',
})

/** What tabs and toggles have in common. */
export function BadgedTab({ label, badgeText, ...fromBar }: BadgedTabProps) {
  const links = useContext(BarLinks)
  const { value, selected } = fromBar
  const content = (
    <Row>
      <T6>{label}</T6>
      {badgeText != null && badgeText !== '' && <Badge>{badgeText}</Badge>}
    </Row>
  )
  return (
    <Frame
      disableRipple
      id={tabId(links, value)}
      aria-controls={selected && links.hasPanels ? panelId(links, value) : undefined}
      label={content}
      {...(fromBar as KitTabProps)}
    />
  )
}
