/*
 * Ends a series on a day that is picked or typed. Valid days go straight to the ends context as
 * text, and leaving the field pulls a day outside the limits back to the nearest one. The range
 * runs from the start's day to the unit's maximum after it.
 */
import dayjs from 'dayjs'
import { DatePicker } from 'kits/form-controls/formControlsIndex'
import { useTranslate } from '~/_translate/useTranslate'
import { CoveredOption } from './CoveredOption'
import { DAY_FORMAT, repeatCountMap } from './endsOfRule'
import { useRepeatEndsContext } from './RepeatEndsContext'

export function RepeatEndsUntil() {
  const { endsType, state, setUntil, repeat, startDatetime } = useRepeatEndsContext()
  const { maxCount, unit } = repeatCountMap[repeat]
  // The last day allowed: a weekly series from 5 March 2024 may run 52 weeks, to 4 March 2025.
  const last = dayjs(startDatetime).add(maxCount, unit)
  const isCovered = endsType !== 'until'

  // An invalid date has NaN as its time and is passed over, so the context keeps the last valid
  // day instead of the text of an invalid one.
  const store = (day: Date) => !Number.isNaN(day.getTime()) && setUntil(dayjs(day).format(DAY_FORMAT))
  /** The calendar offers no other days, but they can be typed. */
  const keepWithinLimits = () => {
    // Compared by day, so the start's day and the last day themselves are allowed whatever the
    // time. Waiting for the blur leaves a half-typed year alone.
    if (dayjs(state.until).isBefore(startDatetime, 'day')) store(startDatetime)
    if (dayjs(state.until).isAfter(last, 'day')) store(last.toDate())
  }
  return (
    <CoveredOption isCovered={isCovered}>
      on:
      <DatePicker
        aria-label={useTranslate({ id: 'last_day', defaultText: 'Last day' })}
        fullWidth={false}
        disabled={isCovered}
        value={dayjs(state.until).toDate()}
        disableBefore={startDatetime}
        disableAfter={last.toDate()}
        onChange={store}
        onBlur={keepWithinLimits}
      />
    </CoveredOption>
  )
}
