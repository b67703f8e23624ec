/*
 * Draws a band for a recurring event and nothing for other posts. The band is positioned
 * absolutely and takes no room in the flow, so its container has to be positioned and what lies
 * below has to keep 2rem clear of the card's edge.
 */
import { faRepeat } from '@fortawesome/free-solid-svg-icons/faRepeat'
import { Icon } from 'kits/icons/iconIndex'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { useIsRecurringEvent } from '~/_components/Post/PostContext/useIsRecurringEvent'
import { Translate } from '~/_translate/Translate'

const Band = styled('div')(({ theme: { color, shape } }) => ({
  position: 'absolute',
  inset: '0 0 auto',
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  gap: '0.25rem',
  height: '2rem',
  borderRadius: `${shape.borderRadius}px ${shape.borderRadius}px 0 0`,
  background: color.neutral[100],
  color: color.neutral[600],
}))

/** Marks an event that takes place again, at the top edge of the card around; the header leaves it room. */
export function PostLabel() {
  // This selector runs for posts that don't recur too, so `recurringEvent` has to be an object in
  // the state of those as well.
  const isLeading = usePostContextState(({ recurringEvent }) => recurringEvent.isLeading)
  if (!useIsRecurringEvent()) return null
  return (
    <Band>
      <Icon icon={faRepeat} size={1.25} />
      <T6>
        <Translate id="recurring_event" />
        {isLeading && '*'}
      </T6>
    </Band>
  )
}
