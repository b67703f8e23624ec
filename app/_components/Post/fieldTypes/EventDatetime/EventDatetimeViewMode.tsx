import { faCalendarDays } from '@fortawesome/free-solid-svg-icons/faCalendarDays'
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { Icon } from 'kits/icons/iconIndex'
import { styled, T7, TextBody } from 'kits/settings-theme/themeIndex'
import { Fragment } from 'react'
import { useRecurringEventsEnabled } from '~/graphql/hooks/settings/featureSwitches'
import { ViewLabel } from '../ViewLabel'
import type { EventDatetimeValue } from './EventDatetimeValue'
import { formatEventDates } from './formatEventDates'
import { PersonalCalendarAddWidget } from './PersonalCalendarAddWidget'
import { CustomRepeat } from './Repeat'

const Column = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.5rem' })
const Dates = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: '0.5rem 1rem' })
const Time = styled(T7)(({ theme }) => ({ color: theme.color.neutral[500] }))

interface EventDatetimeViewModeProps {
  savedValue: EventDatetimeValue
  /** Without one there is nothing that a calendar could fetch. */
  postId?: number
}

/** When an event takes place, for its readers. */
export function EventDatetimeViewMode({ savedValue, postId }: EventDatetimeViewModeProps) {
  const { start_datetime, recurring } = savedValue
  const areRecurringEventsEnabled = useRecurringEventsEnabled()
  return (
    <Column>
      <ViewLabel>Event date</ViewLabel>
      <Dates>
        <Icon icon={faCalendarDays} size={1.25} />
        {formatEventDates(savedValue).map(({ date, time }, at) => (
          <Fragment key={date}>
            {at > 0 && <TextBody>to</TextBody>}
            <div>
              <TextBody>{date}</TextBody>
              {time && <Time>{time}</Time>}
            </div>
          </Fragment>
        ))}
      </Dates>
      {areRecurringEventsEnabled && recurring && (
        <ErrorBoundary>
          <CustomRepeat recurring={recurring} startDatetime={new Date(start_datetime * 1000)} />
        </ErrorBoundary>
      )}
      {postId && <PersonalCalendarAddWidget postId={postId} />}
    </Column>
  )
}
