/*
 * Binds two day pickers to the search fields "adv_start" and "adv_end". Each end is stored by
 * itself, so a range may be open on either side.
 */
import { Translate } from '~/_translate/Translate'
import { useSearchViewContextState } from '~/_views/ListViews/Context/SearchViewContext'
import { DayPicker } from './DayPicker'
import { Ends } from './Ends'

/** Only what was published between two days. */
export function DateRangeFilter() {
  const { activeFields, onFieldChange } = useSearchViewContextState()!
  const bind = (name: string) => ({
    value: String(activeFields[name] ?? ''),
    // `DayPicker` reports a cleared date as empty text, which is stored as null.
    onChange: (day: string) => onFieldChange({ name, value: day || null }),
  })
  return (
    <Ends>
      <DayPicker label={<Translate id="from" defaultText="From" />} {...bind('adv_start')} />
      <DayPicker label={<Translate id="to" defaultText="To" />} {...bind('adv_end')} />
    </Ends>
  )
}
