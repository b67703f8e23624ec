import { useRunning } from 'kits/react-tools/useRunning'
import { useId } from 'react'
import { useFailureToast } from './useFailureToast'

/** For what is changed at once, without a dialog that could tell why it has failed. One change runs at a time. */
export function useToldChange() {
  const { run, isRunning } = useRunning()
  // what else is changed leaves this one's failure to be read
  const { attempt } = useFailureToast(useId())
  const change = (work: () => Promise<unknown>) => void run(() => attempt(work))
  return { change, isRunning }
}
