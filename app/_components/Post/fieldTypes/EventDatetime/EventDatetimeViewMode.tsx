/*
 * Shows when an event takes place, how it repeats and a way to add it to a personal calendar.
 * formatEventDates turns the saved value into parts with a date and perhaps a time, and
 * getSeriesDay supplies the day and time zone for the repeat. The repeat appears only with the
 * feature switched on and a saved rule.
 */
import { faCalendarDays } from '@fortawesome/free-solid-svg-icons/faCalendarDays'
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { Icon } from 'kits/icons/iconIndex'
import { styled, T7, TextBody } from 'kits/settings-theme/themeIndex'
import { getSeriesDay } from '~/_helpers/time/eventTime'
import { useRecurringEventsEnabled } from '~/graphql/hooks/settings/featureSwitches'
import { ViewLabel } from '../ViewLabel'
import type { EventDatetimeValue } from './EventDatetimeValue'
import { formatEventDates } from './formatEventDates'
import { PersonalCalendarAddWidget } from './PersonalCalendarAddWidget'
import { CustomRepeat } from './Repeat'

const Column = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.5rem',
  maxWidth: '28rem',
  '& > .input-wrapper': { paddingBottom: 0 },
})
const Row = styled('div')({ display: 'flex', gap: '0.5rem' })
/**
 * Wraps, so that the end moves below the start where the width is short.
 */
const Dates = styled(Row)({ flexWrap: 'wrap' })
const Time = styled(T7)(({ theme }) => ({ color: theme.color.neutral[500] }))

interface EventDatetimeViewModeProps {
  savedValue: EventDatetimeValue
  /** Without one there is nothing that a calendar could fetch. */
  postId?: number
}

/** When an event takes place, for its readers. */
export function EventDatetimeViewMode({ savedValue, postId }: EventDatetimeViewModeProps) {
  const { recurring } = savedValue
  // A series with times counts its days in its own time zone, so the repeat gets this day and not
  // one worked out from the reader's clock.
  const { day, otherZone } = getSeriesDay(savedValue)
  const areRecurringEventsEnabled = useRecurringEventsEnabled()
  // The word "to" stands before each part but the first. The error boundary confines a failure in
  // the repeat, so the dates above it still show.
  return (
    <Column>
      <ViewLabel>Event date</ViewLabel>
      <Row>
        <Icon icon={faCalendarDays} size={1.25} />
        <Dates>
          {formatEventDates(savedValue).map(({ date, time }, at) => (
            <Row key={date}>
              {at > 0 && <TextBody>to</TextBody>}
              <div>
                <TextBody>{date}</TextBody>
                {time && <Time>{time}</Time>}
              </div>
            </Row>
          ))}
        </Dates>
      </Row>
      {areRecurringEventsEnabled && recurring && (
        <ErrorBoundary>
          <CustomRepeat recurring={recurring} startDatetime={day} timezone={otherZone} />
        </ErrorBoundary>
      )}
      {postId && <PersonalCalendarAddWidget postId={postId} />}
    </Column>
  )
}
