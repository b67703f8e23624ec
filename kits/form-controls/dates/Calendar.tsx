/*
 * Shows a calendar for picking a day or a month, with a button for today below it. It keeps no
 * choice of its own: the value comes from the owner, and picks go back through two callbacks.
 * Dates cross this border as native Date objects and are dayjs objects inside, as the date adapter
 * needs them.
 */
import { AdapterDayjs } from '@mui/x-date-pickers/AdapterDayjs'
import { DateCalendar } from '@mui/x-date-pickers/DateCalendar'
import { LocalizationProvider } from '@mui/x-date-pickers/LocalizationProvider'
import { PickerDay, type PickerDayProps } from '@mui/x-date-pickers/PickerDay'
import dayjs from 'dayjs'
import { Button } from 'kits/buttons/buttonIndex'
import { styled } from 'kits/settings-theme/themeIndex'

const Days = styled(DateCalendar)(({ theme: { color } }) => ({
  height: 'auto',
  '& .MuiDayCalendar-weekDayLabel, & .MuiIconButton-root, & .MuiYearCalendar-button': { color: 'inherit' },
  '& .MuiIconButton-root.Mui-disabled': { opacity: 0.5 },
  '& .MuiMonthCalendar-root': { height: 280, alignContent: 'space-evenly' }, // as high as the years
  '& :is(.MuiPickerDay-root, .MuiMonthCalendar-button, .MuiYearCalendar-button)': {
    '&:hover, &:focus': { backgroundColor: color.neutral[500] },
    '&.Mui-selected, &.Mui-selected:is(:hover, :focus)': { backgroundColor: color.white, color: color.neutral[600] },
    '&:focus-visible': { outline: `2px solid ${color.white}`, outlineOffset: 1 },
  },
  '& .MuiPickerDay-root': {
    color: 'inherit',
    fontSize: '0.875rem',
    '&.MuiPickerDay-today:not(.Mui-selected)': { backgroundColor: color.primary, color: color.primaryText },
    '&.MuiPickerDay-today:not(:focus-visible)': { outlineStyle: 'none' },
    '&.MuiPickerDay-dayOutsideMonth': { color: color.neutral[400] },
    '&.Mui-disabled': { opacity: 0.5, pointerEvents: 'none' },
  },
}))
/**
 * The button's focus ring is turned white here, by a selector that relies on the button's inner
 * markup.
 */
const Footer = styled('div')(({ theme: { color } }) => ({
  display: 'flex',
  justifyContent: 'flex-end',
  padding: '0 1rem 1rem',
  '& :focus > span > .focus-ring': { borderColor: color.white },
}))

/** The neighbouring months are only there to fill the weeks. */
const Day = (props: PickerDayProps) => <PickerDay {...props} disabled={props.disabled || props.outsideCurrentMonth} />

interface CalendarProps {
  value: Date | null
  /**
   * With 'month' the day view is left out, and onPickDay receives a date within the chosen month.
   */
  unit: 'day' | 'month'
  disableBefore: Date | null
  disableAfter: Date | null
  onPickDay: (day: Date) => void
  /**
   * Gets no date, so the owner has to take the present moment itself.
   */
  onPickNow: () => void
}

/**
 * Opens at the months, with the years one step away. Picking a year is only a partial choice,
 * which the check for 'finish' below holds back; the month completes it.
 */
const monthViews = { views: ['year', 'month'], openTo: 'month' } as const

export default function Calendar({ value, unit, disableBefore, disableAfter, onPickDay, onPickNow }: CalendarProps) {
  // Both limits are widened to whole days, so the days they fall on can still be picked: a limit
  // of 15:00 on the 10th allows all of the 10th.
  const first = disableBefore ? dayjs(disableBefore).startOf('day') : undefined
  const last = disableAfter ? dayjs(disableAfter).endOf('day') : undefined
  // Stands in for a limit that isn't set when the button is checked: now is neither before nor
  // after itself, so a missing limit never disables it.
  const now = dayjs()
  return (
    <LocalizationProvider dateAdapter={AdapterDayjs}>
      <Days
        {...(unit === 'month' && monthViews)}
        autoFocus
        showDaysOutsideCurrentMonth
        value={value && dayjs(value)}
        minDate={first}
        maxDate={last}
        onChange={(day, state) => day && state === 'finish' && onPickDay(day.toDate())}
        slots={{ day: Day }}
      />
      <Footer>
        <Button
          // biome-ignore lint/plugin: the whole calendar is English
          text="Today"
          width="6rem"
          center
          disabled={now.isBefore(first ?? now) || now.isAfter(last ?? now)}
          onClick={onPickNow}
        />
      </Footer>
    </LocalizationProvider>
  )
}
