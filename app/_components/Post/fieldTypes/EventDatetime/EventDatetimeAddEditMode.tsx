/*
 * Edits the start, end, repeat, reminders and lockouts of an event as one value. useEventValue
 * supplies that value and a change function, and the handlers give change an updater that works on
 * the value before it, so that no part overwrites another with old data. Two refs carry what the
 * value does not hold: the end from before the start was edited, and the times of day that
 * switchAllDay hands back.
 */
import { Checkbox } from 'kits/form-controls/formControlsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useMemo, useRef } from 'react'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { ValidationWrapper } from '~/_components/Post/ValidationWrapper'
import { getSeriesDay, isWithinOneDay } from '~/_helpers/time/eventTime'
import { guessTimezone } from '~/_helpers/time/guessTimezone'
import { useRecurringEventsEnabled } from '~/graphql/hooks/settings/featureSwitches'
import type { FieldComponentProps } from '../FieldComponentProps'
import { EventCancellationsLockoutSection } from './EventCancellationsLockoutSection'
import type { EventDatetimeValue } from './EventDatetimeValue'
import { EventTimePicker } from './EventTimePicker'
import { getOwnEnd, pickEnd, pickStart, shiftEvent, switchAllDay, type TimesOfDay } from './eventChanges'
import { Reminders } from './Reminders/Reminders'
import { Repeat } from './Repeat'
import { useEventValue } from './useEventValue'

const Column = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '1rem',
  '& > .input-wrapper': { paddingBottom: 0 },
})

export interface EventDatetimeAddEditModeProps extends FieldComponentProps<EventDatetimeValue> {
  /**
   * Together with the length of the event, decides whether repeats are offered.
   */
  mode: ModeTypes
  showReminders?: boolean
  /** Members answer whether they come. */
  isRSVPEvent: boolean
}

/** Edits when an event takes place, and all that hangs on it. */
export default function EventDatetimeAddEditMode({
  mode,
  showReminders = true,
  isRSVPEvent,
  ...props
}: EventDatetimeAddEditModeProps) {
  const { event, change, isProposal } = useEventValue(props)
  // Taken when the start picker gets the focus, not at each change, so that several picks in a row
  // all work from the same end.
  const endBefore = useRef<number | null>(undefined)
  // What switchAllDay returns here goes into its next call. A ref is enough, as nothing on the
  // screen depends on it.
  const timesOfDay = useRef<TimesOfDay>({})
  // In edit mode repeats are offered only if the event lies within one day in its creator's time
  // zone; in other modes its length does not matter. The hook comes first in the condition because
  // it has to run on each render, whatever the mode.
  const hasRepeat =
    useRecurringEventsEnabled() && (mode !== ModeTypes.edit || isWithinOneDay(event, event.creator_timezone))

  const { start_datetime, end_datetime, allDayChecked } = event
  const timezone = guessTimezone() // of the times that the pickers show
  const { day, otherZone } = getSeriesDay(event)
  // Remains the same Date object until the start changes, however often the editor renders. The
  // end picker and the lockout section build on it.
  const start = useMemo(() => new Date(start_datetime * 1000), [start_datetime])
  const toggleAllDay = () =>
    change((before) => {
      const [next, times] = switchAllDay(before, timesOfDay.current)
      timesOfDay.current = times
      return next
    })
  // The start cannot be set before the present, nor the end before the start. Both pickers leave
  // out the time while the event lasts whole days.
  return (
    <Column>
      <Checkbox label="All Day Event" variant="check" inlineLabel checked={!!allDayChecked} onChange={toggleAllDay} />
      {/* what can be wrong is a date: the message stands there, and not below all that follows */}
      <ValidationWrapper inputName={props.name}>
        <Column>
          <EventTimePicker
            label={`Event Date (${timezone})`}
            required
            showTime={!allDayChecked}
            defaultValue={start}
            isProposal={isProposal}
            disableBefore={new Date()}
            onFocus={() => {
              endBefore.current = getOwnEnd(event)
            }}
            onChange={(picked) => change((before) => pickStart(before, picked, endBefore.current))}
          />
          <EventTimePicker
            label="to"
            required
            showTime={!allDayChecked}
            defaultValue={end_datetime ? new Date(end_datetime * 1000) : null}
            disableBefore={start}
            startTime={start}
            onChange={(picked) => change((before) => pickEnd(before, picked))}
          />
        </Column>
      </ValidationWrapper>
      {hasRepeat && (
        <Repeat
          startDatetime={day}
          timezone={otherZone}
          recurring={event.recurring ?? 'none'}
          onChange={(recurring) => change((before) => ({ ...before, recurring }))}
          onStartDateTimeChange={(seconds) => change((before) => shiftEvent(before, seconds))}
        />
      )}
      {showReminders && (
        <Reminders
          defaultModel={event.reminders as number[]}
          onModelChange={(reminders) => change((before) => ({ ...before, reminders }))}
        />
      )}
      {isRSVPEvent && (
        <EventCancellationsLockoutSection
          {...event}
          timezone={timezone}
          eventStartDate={start}
          onChange={(lockouts) => change((before) => ({ ...before, ...lockouts }))}
        />
      )}
    </Column>
  )
}
