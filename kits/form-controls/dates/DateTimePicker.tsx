import { useOutsideChange } from 'kits/react-tools/useOutsideChange'
import { useText } from 'kits/settings-theme/failureText'
import { useState } from 'react'
import type { InputWrapperProps } from '../withInputWrapper'
import { DatePicker } from './DatePicker'
import { atTime, firstTime, isDate, timeText, withTimeOf } from './localTime'
import { TimeField } from './TimeField'

const toSeconds = (date: Date | null) => (isDate(date) ? Math.floor(date.getTime() / 1000) : null)

export interface DateTimePickerProps extends Pick<InputWrapperProps, 'label' | 'required' | 'padded' | 'grow'> {
  showTime?: boolean
  /** The days before this one can't be picked. */
  disableBefore?: Date | null
  /** The days after this one can't be picked. */
  disableAfter?: Date | null
  /** Another date replaces the one shown. */
  defaultValue?: Date | null
  /** Gets unix seconds. */
  onChange?: (seconds: number) => void
  /** No date is left: its text was taken out, or can't be read. Without it the one before stays. */
  onEmpty?: () => void
  /** Without a date, the quarter hour after this time is proposed. */
  startTime?: Date | null
  /** Nobody has chosen the date yet. */
  isProposal?: boolean
}

/** One instant, picked as a date and, with `showTime`, a time. */
export function DateTimePicker({
  showTime,
  label,
  required,
  disableBefore,
  disableAfter,
  padded,
  defaultValue = null,
  onChange,
  onEmpty,
  grow,
  startTime,
  isProposal = false,
}: DateTimePickerProps) {
  const [current, setCurrent] = useState(defaultValue)
  const [time, setTime] = useState(() => firstTime(defaultValue, startTime))
  const [isTimeChosen, setTimeChosen] = useState(false)
  const noteReport = useOutsideChange(toSeconds(defaultValue), () => {
    setCurrent(defaultValue)
    setTime(firstTime(defaultValue, startTime))
    setTimeChosen(false)
  })

  const timeName = useText('time', 'Time')
  const timeOfLabel = useText('time_of', `${label} time`, { label })

  const report = (date: Date) => {
    const seconds = toSeconds(date)!
    setCurrent(date)
    noteReport(seconds)
    onChange?.(seconds)
  }
  const handleDate = (day: Date) => {
    if (!isDate(day)) return
    let date = day
    // what the time field shows is what is stored
    if (showTime) date = isDate(current) ? withTimeOf(day, current) : atTime(day, time || timeText(day))
    setTime(timeText(date))
    report(date)
  }
  const handleEmpty = () => {
    setCurrent(null)
    noteReport(null)
    onEmpty?.()
  }
  const handleTime = (text: string) => {
    setTime(text)
    setTimeChosen(true)
    const date = isDate(current) && atTime(current, text)
    if (date && isDate(date)) report(date)
  }
  return (
    <>
      <DatePicker
        {...{ label, required, disableBefore, disableAfter, isProposal }}
        padded
        value={current}
        onChange={handleDate}
        onEmpty={onEmpty && handleEmpty}
      />
      {showTime && (
        <TimeField
          {...{ padded, grow }}
          aria-label={typeof label === 'string' ? timeOfLabel : timeName}
          text={time}
          isProposal={isDate(current) ? isProposal && time === timeText(current) : !!time && !isTimeChosen}
          onTextChange={handleTime}
          onBlur={() => isDate(current) && setTime(timeText(current))}
        />
      )}
    </>
  )
}
