import { Icon } from 'kits/icons/iconIndex'
import { styled, TextBody } from 'kits/settings-theme/themeIndex'
import { getTypeIcon } from './getTypeIcon'

const Bar = styled('div')(({ theme: { color } }) => ({
  display: 'flex',
  gap: '0.75rem',
  minHeight: '2.5rem',
  padding: '0 0.5rem',
  background: color.neutral[50],
  color: color.neutral[600],
}))
/** As wide as the picture above, so that the text stands under the title. */
const IconBox = styled('span')({ flex: 'none', width: '4rem', textAlign: 'center' })
const Reason = styled(TextBody)({ minWidth: 0, padding: '0.625rem 0', overflowWrap: 'anywhere', textAlign: 'left' })

interface FooterSectionProps {
  reason?: string | null
  /** A `NotificationKind`. */
  type?: string | null
}

/** Closes the card of a notification: why the member got it. */
export const FooterSection = ({ reason, type }: FooterSectionProps) => (
  <Bar>
    <IconBox>
      <Icon icon={getTypeIcon({ type })} />
    </IconBox>
    <Reason>{reason}</Reason>
  </Bar>
)
