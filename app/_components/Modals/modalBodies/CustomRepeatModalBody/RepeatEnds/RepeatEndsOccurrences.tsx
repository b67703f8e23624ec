import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { WholeNumberInput } from '../WholeNumberInput'
import { CoveredOption } from './CoveredOption'
import { repeatCountMap } from './endsOfRule'
import { useRepeatEndsContext } from './RepeatEndsContext'

export function RepeatEndsOccurrences() {
  const { endsType, state, setCount, repeat } = useRepeatEndsContext()
  const { enqueueError } = useErrorSnackbar()
  const { maxCount } = repeatCountMap[repeat]
  const isCovered = endsType !== 'count'
  return (
    <CoveredOption isCovered={isCovered}>
      <WholeNumberInput
        aria-label="Number of occurrences"
        disabled={isCovered}
        value={state.count}
        most={maxCount}
        onMoreThanMost={() => enqueueError(`Limit exceeded! Limit for ${repeat} occurrences is ${maxCount}`)}
        onChange={setCount}
      />
      occurrences
    </CoveredOption>
  )
}
