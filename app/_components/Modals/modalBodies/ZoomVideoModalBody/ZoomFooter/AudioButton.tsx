/*
 * Joins the meeting's audio state to the microphone button and its device menu. The state picks
 * which meeting call a click makes, useDeviceToggle runs it and reports the step under way, and
 * DeviceButton draws that. The menu lists microphones and speakers together, each under its
 * divider.
 */
import { faMicrophone } from '@fortawesome/free-solid-svg-icons/faMicrophone'
import { faMicrophoneSlash } from '@fortawesome/free-solid-svg-icons/faMicrophoneSlash'
import { PhraseError } from '~/_translate/PhraseError'
import { useMeeting, useZoomContext } from '../ZoomContext'
import { DeviceButton } from './DeviceButton'
import type { Devices } from './useDevices'
import { useDeviceToggle } from './useDeviceToggle'

/**
 * Exported because it is used beyond this button, through the folder's index.
 */
export const MICROPHONE_FAILURE = new PhraseError(
  'microphone_not_started',
  'The microphone could not be started. Allow its use in the browser, then try again.',
)
const STOP_FAILURE = new PhraseError('microphone_not_stopped', 'The microphone is still on. Please try again.')

/** Mutes and unmutes the member, who hears the others all the same. */
export function AudioButton({ devices: { microphones, speakers } }: { devices: Devices }) {
  const { meeting } = useZoomContext()
  // 'none' means audio has yet to be started, so the first click calls startAudio. Later clicks go
  // between mute and unmute and leave the audio itself running.
  const audio = useMeeting((meeting) => meeting.getAudio())
  const { deviceStarted: audioStarted, onToggle } = useDeviceToggle({
    isOn: audio === 'on',
    start: audio === 'none' ? meeting.startAudio : meeting.unmute,
    stop: meeting.mute,
    startFailure: MICROPHONE_FAILURE,
    stopFailure: STOP_FAILURE,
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
