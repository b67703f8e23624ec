/*
 * Ends a series after a number of occurrences. The number comes from the ends context and goes
 * back through setCount, which also clears the rule's end date. The limit depends on the unit.
 */
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { PhraseError } from '~/_translate/PhraseError'
import { useTranslate } from '~/_translate/useTranslate'
import { WholeNumberInput } from '../WholeNumberInput'
import { CoveredOption } from './CoveredOption'
import { type RepeatUnit, repeatCountMap } from './endsOfRule'
import { useRepeatEndsContext } from './RepeatEndsContext'

/**
 * Built only when needed, so that the phrase names the current unit and its limit.
 */
const tooMany = (repeat: RepeatUnit, most: number) =>
  new PhraseError('too_many_occurrences', 'Limit exceeded! Limit for %{repeat} occurrences is %{most}', {
    repeat,
    most,
  })

export function RepeatEndsOccurrences() {
  const { endsType, state, setCount, repeat } = useRepeatEndsContext()
  const { enqueueError } = useErrorSnackbar()
  const { maxCount } = repeatCountMap[repeat]
  // Covers and disables the field together; a click on the cover chooses the option first.
  const isCovered = endsType !== 'count'
  // For a weekly rule, typing 60 reports 6 and then 52; the message comes when the field is left.
  // An emptied field returns to the last number, as no whenEmpty is given.
  return (
    <CoveredOption isCovered={isCovered}>
      <WholeNumberInput
        aria-label={useTranslate({ id: 'number_of_occurrences', defaultText: 'Number of occurrences' })}
        disabled={isCovered}
        value={state.count}
        most={maxCount}
        onMoreThanMost={() => enqueueError(tooMany(repeat, maxCount))}
        onChange={setCount}
      />
      occurrences
    </CoveredOption>
  )
}
