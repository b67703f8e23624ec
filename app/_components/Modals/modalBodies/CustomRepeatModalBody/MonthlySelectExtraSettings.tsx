/*
 * Offers the two kinds of monthly rule as radio buttons whose labels hold the fields themselves.
 * Choosing a button goes through changeMonthRepeatType, which swaps one kind's days for the
 * other's; the fields inside the labels make the same call when edited.
 */
import { Radio } from '~/_components/Radio/radioIndex'
import { changeMonthRepeatType } from './customRule'
import { RepeatDayOfMonthOption } from './RepeatDayOfMonthOption'
import { RepeatWeekOfMonthDayOfWeekOption } from './RepeatWeekOfMonthDayOfWeekOption'
import type { RuleSettingsProps } from './RuleSettingsProps'

/** On which day of the month the event takes place. */
export function MonthlySelectExtraSettings(props: RuleSettingsProps) {
  const { recurring, startDatetime, setRecurring } = props
  // A rule without monthRepeatType is judged by pos: with pos 2 the weekday option is chosen,
  // without pos the day of the month.
  return (
    <Radio
      aria-label="Repeat on"
      options={[
        { value: 'dayOfMonth', label: <RepeatDayOfMonthOption {...props} /> },
        { value: 'weekOfMonthDayOfWeek', label: <RepeatWeekOfMonthDayOfWeekOption {...props} /> },
      ]}
      value={recurring.monthRepeatType ?? (recurring.pos ? 'weekOfMonthDayOfWeek' : 'dayOfMonth')}
      onChange={(_, type) =>
        setRecurring((rule) => changeMonthRepeatType(rule, type as typeof rule.monthRepeatType, startDatetime))
      }
    />
  )
}
