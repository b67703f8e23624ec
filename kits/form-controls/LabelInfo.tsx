import { faCircleInfo } from '@fortawesome/free-solid-svg-icons/faCircleInfo'
import Tooltip from '@mui/material/Tooltip'
import { Icon } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'

const InfoIcon = styled(Icon)(({ theme }) => ({
  position: 'relative',
  marginLeft: '0.25rem',
  borderRadius: 6,
  fontSize: '0.875rem',
  color: theme.color.neutral[500],
  // big enough for a thumb
  '&::after': { content: '""', position: 'absolute', inset: '-0.625rem' },
}))

/** The icon whose tooltip explains a field; it also opens by a tap and by the Tab key. */
export default function LabelInfo({ info }: { info: ReactNode }) {
  return (
    <Tooltip title={info} describeChild enterTouchDelay={0}>
      <InfoIcon icon={faCircleInfo} size={1.25} label="More information" tabIndex={0} />
    </Tooltip>
  )
}
