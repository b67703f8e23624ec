import { useFailureToast } from 'kits/toasts/toastIndex'
import { useState } from 'react'
import type { PhraseError } from '~/_translate/PhraseError'

export type DeviceState = 'true' | 'false' | 'starting' | 'stopping'

interface Device {
  /** As the meeting has it. */
  isOn: boolean
  start: () => Promise<void>
  stop: () => Promise<void>
  /** What the member is told when the device can't be started or stopped. */
  startFailure: PhraseError
  stopFailure: PhraseError
}

/** Starts and stops a device, one step at a time. What the meeting refuses is told, and can be tried again. */
export function useDeviceToggle({ isOn, start, stop, startFailure, stopFailure }: Device) {
  const [change, setChange] = useState<'starting' | 'stopping'>()
  const { tellFailure, takeBackFailure } = useFailureToast(startFailure.id)

  const onToggle = async () => {
    if (change) return
    takeBackFailure()
    setChange(isOn ? 'stopping' : 'starting')
    try {
      await (isOn ? stop() : start())
    } catch {
      tellFailure(isOn ? stopFailure : startFailure)
    }
    setChange(undefined)
  }
  return { deviceStarted: change ?? (`${isOn}` as const), onToggle }
}
