/*
 * Draws the text of an event. EventContent stacks title, time and description; AgendaEvent puts
 * the time in a column of its own and passes none on, so that it isn't shown twice.
 */
import type { EventApi, EventDisplayInfo } from '@fullcalendar/react'
import { styled, T6, T7 } from 'kits/settings-theme/themeIndex'

const Small = styled(T7)(({ theme }) => ({ color: theme.color.neutral[500], fontWeight: 400 }))

const Description = styled(Small)({
  display: '-webkit-box',
  overflow: 'hidden',
  WebkitBoxOrient: 'vertical',
  WebkitLineClamp: 2,
})

interface EventContentProps {
  event: EventApi
  timeText?: string
}

/**
 * The non-breaking space keeps the line's height where an event has no title, and trim removes the
 * gap that a missing time leaves in the tooltip.
 */
export const EventContent = ({ event, timeText = '' }: EventContentProps) => (
  <>
    <T6 title={`${timeText} ${event.title}`.trim()}>{event.title || '\u00a0'}</T6>
    {timeText && <Small>{timeText}</Small>}
    {event.extendedProps.description && <Description>{event.extendedProps.description}</Description>}
  </>
)

const Time = styled(Small)({ flexShrink: 0, width: '6.5rem', lineHeight: '1.25rem' })

/** An event with its time, which tells of no end where there is none. */
export const AgendaEvent = ({ event, timeText }: EventDisplayInfo) => (
  <>
    <Time>{timeText}</Time>
    <div>
      <EventContent event={event} />
    </div>
  </>
)
