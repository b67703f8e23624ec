/*
 * Edits the two cut-off times of an event, one for cancelling and one for signing up. Each is a
 * Lockout: a checkbox, and a time picker that shows while it is ticked. A Lockout reports its
 * switch and its time together, and the section merges them into the full set of four fields
 * before it passes them to its own onChange.
 */
import { Checkbox } from 'kits/form-controls/formControlsIndex'
import { Column, styled, T6 } from 'kits/settings-theme/themeIndex'
import { HorizontalLine } from '~/_components/FormElements/HorizontalLine'
import { useGetCorrectLockoutDatetime } from '~/_helpers/time/useGetCorrectLockoutDatetime'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import type { EventDatetimeValue } from './EventDatetimeValue'
import { EventTimePicker } from './EventTimePicker'
import { DEFAULT_LOCKOUT } from './getInitialState'

const Box = styled('div')(({ theme }) => ({
  padding: '0.5rem',
  borderRadius: 6,
  background: theme.color.neutral[100],
  // text fields are as grey as this box
  '& div:has(> input:not([type=checkbox]))': { background: theme.color.white },
}))
const Heading = styled(T6)({ margin: '0 0.25rem' })

type Lockouts = Pick<
  EventDatetimeValue,
  'lockout' | 'lockout_datetime' | 'attendanceLockout' | 'attendanceLockout_datetime'
>

interface LockoutProps {
  /** What it does. */
  text: string
  /** Of its picker. */
  label: string
  /**
   * Ticks the checkbox and brings up the picker.
   */
  isOn: boolean
  /** As it is stored. */
  time?: number | null
  /**
   * The latest time that the picker allows, and the point from which picked times are counted
   * back.
   */
  eventStartDate: Date
  onChange: (isOn: boolean, time?: number | null) => void
}

function Lockout({ text, label, isOn, time, eventStartDate, onChange }: LockoutProps) {
  // In seconds, to match the picked times that are subtracted from it.
  const start = eventStartDate.getTime() / 1000
  // A stored time can be a distance from the start or an instant, so the picker cannot take it as
  // it is; this hook works out the moment from either.
  const { getLockoutDatetime } = useGetCorrectLockoutDatetime({ startUnixTimestamp: start })
  // Unticking passes the stored time on unchanged, so that ticking again brings it back;
  // DEFAULT_LOCKOUT steps in only where there is none. A picked time is stored as seconds before
  // the start: with a start at 1700010000, a pick of 1700006400 gives 3600, one hour. Times stored
  // this way move along when the start of the event moves.
  return (
    <>
      <Checkbox
        label={text}
        variant="check"
        inlineLabel
        noBorder
        padded={isOn}
        checked={isOn}
        onChange={() => onChange(!isOn, isOn ? time : (time ?? DEFAULT_LOCKOUT))}
      />
      {isOn && (
        <EventTimePicker
          label={label}
          showTime
          defaultValue={time == null ? null : new Date(getLockoutDatetime({ unixDiffOrTimestamp: time }))}
          disableAfter={eventStartDate}
          onChange={(picked) => onChange(true, start - picked)}
        />
      )}
    </>
  )
}

interface EventCancellationsLockoutSectionProps extends Lockouts {
  /** That of the times shown. */
  timezone?: string
  eventStartDate: Date
  onChange: (lockouts: Lockouts) => void
}

/** From when on members can no longer cancel, or sign up. */
export function EventCancellationsLockoutSection({
  lockout,
  lockout_datetime,
  attendanceLockout,
  attendanceLockout_datetime,
  timezone,
  eventStartDate,
  onChange,
}: EventCancellationsLockoutSectionProps) {
  // The current state of both lockouts. Each handler below spreads it first and then replaces its
  // own two fields, so a change to one lockout keeps the other.
  const lockouts = { lockout, lockout_datetime, attendanceLockout, attendanceLockout_datetime }
  const cancellation = useTranslate({ id: 'prevent_cancellations_after_specified_time' })
  const cancellationDate = useTranslate({ id: 'cancellation_lockout_date' })
  const attendance = useTranslate({ id: 'rsvp_no_longer_accepted_after_specified_time' })
  const attendanceDate = useTranslate({ id: 'attendence_lockout_date' })
  return (
    <Column>
      <Heading>
        <Translate id="attendance_and_cancellation_settings" />
      </Heading>
      <Box>
        <Lockout
          text={cancellation}
          label={`${cancellationDate} (${timezone})`}
          isOn={!!lockout}
          time={lockout_datetime}
          eventStartDate={eventStartDate}
          onChange={(isOn, time) => onChange({ ...lockouts, lockout: isOn, lockout_datetime: time })}
        />
        <HorizontalLine styles={{ margin: '0.5rem 0' }} />
        <Lockout
          text={attendance}
          label={`${attendanceDate} (${timezone})`}
          isOn={!!attendanceLockout}
          time={attendanceLockout_datetime}
          eventStartDate={eventStartDate}
          onChange={(isOn, time) =>
            onChange({ ...lockouts, attendanceLockout: isOn, attendanceLockout_datetime: time })
          }
        />
      </Box>
    </Column>
  )
}
