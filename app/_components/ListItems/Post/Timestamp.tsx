import { styled, T7 } from 'kits/settings-theme/themeIndex'
import { useFormatRelativeTime } from '~/_helpers/time/useFormatRelativeTime'
import { useFormatTimestamp } from '~/_helpers/time/useFormatTimestamp'

const Time = styled(T7)(({ theme }) => ({
  flex: 'none',
  minWidth: '4.5rem',
  textAlign: 'right',
  [`@media ${theme.mediaBreakpoints.mobile}`]: { minWidth: '5.5rem' },
}))

/** How long ago something was, in the colour of the text around it. Takes unix seconds. */
export function Timestamp({ timestamp }: { timestamp?: number | null }) {
  const text = useFormatRelativeTime(timestamp)
  const fullTime = useFormatTimestamp(timestamp, 'MM/DD/YYYY, hh:mm:ss A')
  return text && <Time title={fullTime}>{text}</Time>
}
