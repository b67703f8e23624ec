/*
 * Ties the member's own camera to the shared device button. Whether it is on is read from the
 * meeting, so the button also follows changes made elsewhere, and useDeviceToggle lays the step
 * under way over that.
 */
import { faVideo } from '@fortawesome/free-solid-svg-icons/faVideo'
import { faVideoSlash } from '@fortawesome/free-solid-svg-icons/faVideoSlash'
import { PhraseError } from '~/_translate/PhraseError'
import { useMeeting, useZoomContext } from '../ZoomContext'
import { DeviceButton } from './DeviceButton'
import type { Devices } from './useDevices'
import { useDeviceToggle } from './useDeviceToggle'

const START_FAILURE = new PhraseError(
  'camera_not_started',
  'The camera could not be started. Allow its use in the browser, then try again.',
)
const STOP_FAILURE = new PhraseError('camera_not_stopped', 'The camera is still on. Please try again.')

/** Switches the member's camera on and off. */
export function VideoButton({ devices: { cameras } }: { devices: Devices }) {
  const { meeting } = useZoomContext()
  // Before the meeting knows the member, the camera counts as off. The toggle calls start and stop
  // as plain functions, so the meeting's methods must work without `this`.
  const { deviceStarted: videoStated, onToggle } = useDeviceToggle({
    isOn: useMeeting((meeting) => meeting.getSelf()?.isVideoOn ?? false),
    start: meeting.startVideo,
    stop: meeting.stopVideo,
    startFailure: START_FAILURE,
    stopFailure: STOP_FAILURE,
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
