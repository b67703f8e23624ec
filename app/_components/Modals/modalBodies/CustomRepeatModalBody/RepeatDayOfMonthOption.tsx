/*
 * Lets a member type the day of the month for a monthly rule, with the start's day as the fallback
 * for a missing or emptied one.
 */
import dayjs from 'dayjs'
import { useTranslate } from '~/_translate/useTranslate'
import { changeMonthRepeatType } from './customRule'
import { OptionRow } from './OptionRow'
import type { RuleSettingsProps } from './RuleSettingsProps'
import { WholeNumberInput } from './WholeNumberInput'

export function RepeatDayOfMonthOption({ recurring, startDatetime, setRecurring }: RuleSettingsProps) {
  const startDay = startDatetime.getDate()
  // The input's own max follows the start's month, yet numbers up to 31 are kept. From 5 April, a
  // typed 31 stays 31, and getFirstStart carries it over to 1 May. The day is spread in last, as
  // changeMonthRepeatType may have just put the start's day there.
  return (
    <OptionRow>
      on day:
      <WholeNumberInput
        aria-label={useTranslate({ id: 'day_of_month', defaultText: 'Day of the month' })}
        max={dayjs(startDatetime).daysInMonth()}
        most={31}
        value={recurring.day || startDay}
        whenEmpty={startDay}
        // typing a day chooses this option, too
        onChange={(day) =>
          setRecurring((rule) => ({ ...changeMonthRepeatType(rule, 'dayOfMonth', startDatetime), day }))
        }
      />
    </OptionRow>
  )
}
