/*
 * Lets a member choose a weekday by its place in the month, such as the second Tuesday. Both
 * selects write through one function, which first makes sure that the rule is of this kind and
 * then puts in what was picked.
 */
import { Select } from 'kits/form-controls/formControlsIndex'
import { dayCodeOf } from '~/_components/Post/fieldTypes/EventDatetime/Repeat/days'
import type { RecurrenceRule } from '~/_components/Post/fieldTypes/EventDatetime/Repeat/RecurrenceRule'
import { useTranslate } from '~/_translate/useTranslate'
import { daysOfWeekOptions } from '~/types/globalOptions'
import { changeMonthRepeatType, weekOfMonth } from './customRule'
import { OptionRow } from './OptionRow'
import type { RuleSettingsProps } from './RuleSettingsProps'

/**
 * There is no fifth: weekOfMonth turns it into -1, so a start on the 29th shows as the last.
 * getNthWeekday counts any place that isn't positive from the end of the month.
 */
const postOptions = [
  { value: 1, label: 'first' },
  { value: 2, label: 'second' },
  { value: 3, label: 'third' },
  { value: 4, label: 'fourth' },
  { value: -1, label: 'last' },
]

export function RepeatWeekOfMonthDayOfWeekOption({ recurring, startDatetime, setRecurring }: RuleSettingsProps) {
  // picking a week or a day chooses this option, too
  const change = (days: Pick<RecurrenceRule, 'pos' | 'weekDays'>) =>
    setRecurring((rule) => ({ ...changeMonthRepeatType(rule, 'weekOfMonthDayOfWeek', startDatetime), ...days }))
  // Without a week or weekday in the rule, the start's are shown: Tuesday 12 March 2024 reads as
  // the second week, since 12 / 7 rounds up to 2. When one select switches the kind of rule,
  // changeMonthRepeatType fills in the other from the start as well.
  return (
    <OptionRow>
      on the
      <Select
        aria-label={useTranslate({ id: 'week_of_month', defaultText: 'Week of the month' })}
        fullWidth={false}
        options={postOptions}
        value={recurring.pos || weekOfMonth(startDatetime)}
        onChange={({ target }) => change({ pos: Number(target.value) })}
      />
      week on
      <Select
        aria-label={useTranslate({ id: 'day_of_week', defaultText: 'Day of the week' })}
        fullWidth={false}
        options={daysOfWeekOptions}
        value={recurring.weekDays || dayCodeOf(startDatetime)}
        onChange={({ target }) => change({ weekDays: String(target.value) })}
      />
    </OptionRow>
  )
}
