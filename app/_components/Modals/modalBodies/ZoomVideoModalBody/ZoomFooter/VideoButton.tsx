import { faVideo } from '@fortawesome/free-solid-svg-icons/faVideo'
import { faVideoSlash } from '@fortawesome/free-solid-svg-icons/faVideoSlash'
import { useMeeting, useZoomContext } from '../ZoomContext'
import { DeviceButton } from './DeviceButton'
import type { Devices } from './useDevices'
import { useDeviceToggle } from './useDeviceToggle'

/** Switches the member's camera on and off. */
export function VideoButton({ devices: { cameras } }: { devices: Devices }) {
  const { meeting } = useZoomContext()
  const { deviceStarted: videoStated, onToggle } = useDeviceToggle({
    isOn: useMeeting((meeting) => meeting.getSelf()?.isVideoOn ?? false),
    start: meeting.startVideo,
    stop: meeting.stopVideo,
    startFailure: 'The camera could not be started. Allow its use in the browser, then try again.',
    stopFailure: 'The camera is still on. Please try again.',
  })
  return (
    <DeviceButton
      deviceStarted={videoStated}
      onToggle={onToggle}
      icon={videoStated === 'true' || videoStated === 'starting' ? faVideo : faVideoSlash}
      tooltipTitle={videoStated === 'true' ? 'Stop video' : 'Start video'}
      menuLabel="Cameras"
      items={cameras}
    />
  )
}
