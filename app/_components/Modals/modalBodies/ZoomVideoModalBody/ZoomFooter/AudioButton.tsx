import { faMicrophone } from '@fortawesome/free-solid-svg-icons/faMicrophone'
import { faMicrophoneSlash } from '@fortawesome/free-solid-svg-icons/faMicrophoneSlash'
import { useMeeting, useZoomContext } from '../ZoomContext'
import { DeviceButton } from './DeviceButton'
import type { Devices } from './useDevices'
import { useDeviceToggle } from './useDeviceToggle'

export const MICROPHONE_FAILURE = 'The microphone could not be started. Allow its use in the browser, then try again.'

/** Mutes and unmutes the member, who hears the others all the same. */
export function AudioButton({ devices: { microphones, speakers } }: { devices: Devices }) {
  const { meeting } = useZoomContext()
  const audio = useMeeting((meeting) => meeting.getAudio())
  const { deviceStarted: audioStarted, onToggle } = useDeviceToggle({
    isOn: audio === 'on',
    start: audio === 'none' ? meeting.startAudio : meeting.unmute,
    stop: meeting.mute,
    startFailure: MICROPHONE_FAILURE,
    stopFailure: 'The microphone is still on. Please try again.',
  })
  return (
    <DeviceButton
      deviceStarted={audioStarted}
      onToggle={onToggle}
      icon={audioStarted === 'true' || audioStarted === 'starting' ? faMicrophone : faMicrophoneSlash}
      tooltipTitle={audioStarted === 'true' ? 'Mute my audio' : 'UnMute'}
      menuLabel="Microphones and speakers"
      items={[
        { id: 'divider-microphone', type: 'divider', label: '\tMicrophones:' },
        ...microphones,
        { id: 'divider-speaker', type: 'divider', label: '\tSpeakers:' },
        ...speakers,
      ]}
    />
  )
}
