/*
 * Lists the devices the meeting knows and turns them into menu rows for microphones, speakers and
 * cameras. The list is fetched on mounting and again when the member's audio or camera state
 * changes; rows are built from it at each render. A click on a row asks the meeting to switch, and
 * a refusal appears as an error snackbar.
 */
import { faMicrophone } from '@fortawesome/free-solid-svg-icons/faMicrophone'
import { faVideo } from '@fortawesome/free-solid-svg-icons/faVideo'
import { faVolumeHigh } from '@fortawesome/free-solid-svg-icons/faVolumeHigh'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { useEffect, useState } from 'react'
import type { ActionMenuItem } from '~/_components/Menus/ActionMenu'
import { PhraseError } from '~/_translate/PhraseError'
import type { DeviceKind, Meeting } from '../meeting/Meeting'
import { useMeeting, useZoomContext } from '../ZoomContext'

const icons = { audioinput: faMicrophone, audiooutput: faVolumeHigh, videoinput: faVideo }

/** The menu rows that switch the meeting to another microphone, speaker or camera. */
export function useDevices() {
  const { meeting } = useZoomContext()
  const { enqueueError } = useErrorSnackbar()
  const audio = useMeeting((meeting) => meeting.getAudio())
  const isVideoOn = useMeeting((meeting) => meeting.getSelf()?.isVideoOn)
  // Empty until the first answer, so the menus have no device rows at first.
  const [devices, setDevices] = useState<Awaited<ReturnType<Meeting['getDevices']>>>([])

  // biome-ignore lint/correctness/useExhaustiveDependencies: browsers name a device only once the member has allowed its use
  useEffect(() => {
    // A failed fetch is passed over in silence, and the rows of the last good one stay.
    meeting.getDevices().then(setDevices, () => {})
  }, [meeting, audio, isVideoOn])

  const rowsOf = (wanted: DeviceKind): ActionMenuItem[] =>
    devices
      .filter(({ kind }) => kind === wanted)
      .map(({ deviceId, label }) => ({
        id: deviceId,
        label,
        icon: icons[wanted],
        // Nothing is marked as chosen here; the row only sends its kind and id to the meeting, and
        // its label names the device if that fails.
        onClick: () => {
          meeting
            .switchDevice(wanted, deviceId)
            .catch(() =>
              enqueueError(
                new PhraseError('device_unusable', `"%{label}" can't be used. Please try again.`, { label }),
              ),
            )
        },
      }))
  return { microphones: rowsOf('audioinput'), speakers: rowsOf('audiooutput'), cameras: rowsOf('videoinput') }
}

export type Devices = ReturnType<typeof useDevices>
