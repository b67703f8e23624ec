import GlobalStyles from '@mui/material/GlobalStyles'
import { Button } from 'kits/buttons/buttonIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useZoomContext } from '../ZoomContext'
import { AudioButton } from './AudioButton'
import { useDevices } from './useDevices'
import { VideoButton } from './VideoButton'

const height = '7rem'
const Strip = styled('div')({
  display: 'flex',
  flex: 'none',
  alignItems: 'center',
  justifyContent: 'center',
  gap: '1rem',
  height,
})

/** What the member does in the call. */
export function ZoomFooter() {
  const { end } = useZoomContext()
  const devices = useDevices()
  return (
    <Strip>
      {/* nearer to the toasts than what the screen behind the call sets */}
      <GlobalStyles styles={{ body: { '--bottom-bar': height } }} />
      <AudioButton devices={devices} />
      <VideoButton devices={devices} />
      <Button secondary center width="5rem" text="End" onClick={end} />
    </Strip>
  )
}
