import { faCalendarDays } from '@fortawesome/free-solid-svg-icons/faCalendarDays'
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { Icon } from 'kits/icons/iconIndex'
import { lazyPart } from 'kits/loaders/lazyPart'
import { Loader } from 'kits/loaders/loaderIndex'
import { afterPress } from 'kits/react-tools/afterPress'
import { UnreadableField, useHeldBack } from 'kits/react-tools/HeldBack'
import { useOutsideChange } from 'kits/react-tools/useOutsideChange'
import { type KitText, useFailureText, useText } from 'kits/settings-theme/failureText'
import { styled } from 'kits/settings-theme/themeIndex'
import { type FocusEvent, useState } from 'react'
import { withInputWrapper } from '../withInputWrapper'
import { FieldPopover } from './FieldPopover'
import { formatDate, isDate, parseDate, withTimeOf } from './localTime'
import { ProposableField, type ProposableProps } from './ProposableField'

/** The calendar needs all of the narrowest windows. */
const CalendarPopover = styled(FieldPopover)({
  '@media (max-width: 351px)': { '& > .MuiPopover-paper': { left: '0 !important', maxWidth: '100%' } },
})
const Sheet = styled('div')({ position: 'relative', width: 320, minHeight: 392 })
const Calendar = lazyPart(() => import('./Calendar'), <Loader isRelative style={{ color: 'inherit' }} />)
const fetchCalendar = () => Calendar.fetchCode().catch(() => {}) // tried again when it opens

/** Says why a date was refused, by an example of one that can be read. */
function unreadable(format: string): KitText {
  const example = formatDate(new Date(new Date().getFullYear(), 11, 31), format)
  return {
    id: 'date_unreadable',
    defaultText: `This date can’t be read. Write it as in ${example}.`,
    extraProps: { example },
  }
}

interface DateFieldProps extends Omit<ProposableProps, 'value' | 'defaultValue' | 'onChange' | 'type'> {
  value?: Date | null
  /** Gets an invalid date while the text is incomplete. */
  onChange?: (date: Date, text: string) => void
  /** The text was taken out, or left unreadable. Without it a date can only be replaced, and comes back for an empty text. */
  onEmpty?: () => void
  /** The days before this one can't be picked. */
  disableBefore?: Date | null
  /** The days after this one can't be picked. */
  disableAfter?: Date | null
  format?: string
  /** Months are picked from a sheet of their own; the format has no day then. */
  unit?: 'day' | 'month'
}

function DateField({
  value = null,
  onChange,
  onEmpty,
  onError,
  onBlur,
  disableBefore = null,
  disableAfter = null,
  unit = 'day',
  isProposal = false,
  format = unit === 'month' ? 'YYYY-MM' : 'MM/DD/YYYY',
  ...field
}: DateFieldProps) {
  const [openBelow, setOpenBelow] = useState<Element | null>(null)
  const toText = (date: Date | null) => (isDate(date) ? formatDate(date, format) : '')
  const [text, setText] = useState(toText(value))
  // an owner who stores an invalid date, too, leaves the incomplete text alone
  const noteReport = useOutsideChange(value && !isDate(value) ? undefined : toText(value), (given) => {
    if (given === undefined || given === text) return
    setText(given)
    onError?.(null)
  })

  const typed = parseDate(text, format)
  const shown = isDate(typed) ? typed : isDate(value) ? value : null
  const isWrong = text !== '' && !isDate(typed)
  const reason = useFailureText()(unreadable(format))
  const calendarName = useText('calendar', 'Calendar')
  useHeldBack(() =>
    isWrong && !field.disabled ? new UnreadableField(reason, document.getElementById(field.id!)!) : undefined,
  )

  const show = (next: string) => {
    setText(next)
    onError?.(null) // nobody is told before they have finished
  }
  const report = (date: Date, next = toText(date)) => {
    show(next)
    noteReport(isDate(date) ? next : undefined)
    onChange?.(date, next)
  }
  const handleText = (next: string) => {
    if (next) return report(parseDate(next, format), next)
    show(next)
    onEmpty?.()
  }
  const finish = () => {
    const meant = parseDate(text, format.replace('MM', 'M').replace('DD', 'D')) // "3/5/2024"
    if (isWrong && isDate(meant)) report(meant)
    else if (isWrong) {
      afterPress(() => onError?.({ message: reason }))
      noteReport('')
      onEmpty?.()
    } else if (!text && isDate(value)) show(toText(value))
  }
  const handleBlur = (event: FocusEvent<HTMLInputElement>) => {
    finish()
    onBlur?.(event)
  }
  const handlePick = (date: Date) => {
    report(date)
    setOpenBelow(null)
  }
  return (
    <>
      <ProposableField
        placeholder={format}
        {...field}
        value={text}
        isProposal={isProposal && !!text && text === toText(value)}
        aria-invalid={isWrong || field['aria-invalid']}
        onChange={(event) => handleText(event.target.value)}
        onBlur={handleBlur}
        onKeyDown={({ key }) => key === 'Enter' && finish()} // it sends the form from within the field
        rightAdornment={
          <Icon
            icon={faCalendarDays}
            label={useText('open_calendar', 'Open calendar')}
            aria-haspopup="dialog"
            disabled={field.disabled}
            onPointerEnter={fetchCalendar}
            onClick={(event) => setOpenBelow(event.currentTarget.parentElement)}
          />
        }
      />
      <CalendarPopover
        below={openBelow}
        onClose={() => setOpenBelow(null)}
        slotProps={{ paper: { role: 'dialog', 'aria-modal': true, 'aria-label': calendarName } }}
      >
        <Sheet>
          {/* without a connection only the calendar is missing, not the form */}
          <ErrorBoundary>
            <Calendar
              value={shown}
              unit={unit}
              disableBefore={disableBefore}
              disableAfter={disableAfter}
              onPickDay={(day) => handlePick(withTimeOf(day, isDate(value) ? value : new Date()))}
              onPickNow={() => handlePick(new Date())}
            />
          </ErrorBoundary>
        </Sheet>
      </CalendarPopover>
    </>
  )
}

/** A text field for a date, with a calendar. */
export const DatePicker = withInputWrapper(DateField)
