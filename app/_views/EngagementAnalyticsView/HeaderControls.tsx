import { styled } from 'kits/settings-theme/themeIndex'
import { AnalyticsTypePicker } from './AnalyticsTypePicker'
import { useAppAnalyticsContext } from './AppAnalyticsContext'
import { DownloadButton } from './DownloadButton'

const Corner = styled('div')(({ theme: { mediaBreakpoints } }) => ({
  position: 'absolute',
  bottom: '0.25rem',
  alignSelf: 'flex-end',
  display: 'flex',
  alignItems: 'center',
  gap: '0.5rem',
  '& > .input-wrapper': { width: '12rem' },
  [`@media ${mediaBreakpoints.mobile}`]: { inset: '0.5rem auto auto' }, // a title may need the whole width
}))

/** What stands beside the title: of which time the figures are, and the report on it once there is one. */
export function HeaderControls() {
  const { hasFigures } = useAppAnalyticsContext()
  return (
    <Corner>
      {hasFigures && <DownloadButton />}
      <AnalyticsTypePicker />
    </Corner>
  )
}
