import { handOn } from 'kits/connected-pages/connectedPages'
import { useOnChange } from 'kits/react-tools/useOnChange'
import { useState } from 'react'
import { useVFrame } from './useVFrame'
import { VFrameAction } from './VFrameAction'

/** Whether a training's questions may be answered: its requirements are met, or a framed course says that it is done. */
export function useVFrameTriggerTrainingComplete({ requirementsMet }: { requirementsMet: boolean }) {
  const [enableInput, setEnableInput] = useState(requirementsMet)
  useOnChange(requirementsMet, () => setEnableInput(requirementsMet))
  useVFrame(VFrameAction.triggerTrainingComplete, () => setEnableInput(true))
  return { enableInput }
}

/** Lets a course in a window of its own say that it is done, and nothing else. */
export function handOnTrainingComplete({ data, origin }: MessageEvent, address: string) {
  const action = VFrameAction.triggerTrainingComplete
  if (data?.action === action) handOn({ action }, { address, origin })
}
