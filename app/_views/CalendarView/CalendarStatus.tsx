/*
 * Tells inside the calendar's card that events are loading or could not be read: a failure takes a
 * row above the days, a load floats over them, and otherwise nothing is drawn.
 */
import { appearLate } from 'kits/loaders/appearLate'
import { Loader } from 'kits/loaders/loaderIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { Translate } from '~/_translate/Translate'

const Floating = styled('div')(({ theme: { color, shadows } }) => ({
  ...appearLate,
  position: 'absolute',
  top: '50%',
  left: '50%',
  zIndex: 15,
  transform: 'translate(-50%, -50%)',
  padding: '0 1rem',
  borderRadius: '0.375rem',
  background: color.white,
  boxShadow: shadows[1],
  whiteSpace: 'nowrap',
}))

/** Takes its room from the days below it. */
const AboveDays = styled('div')({ padding: '1rem' })

interface CalendarStatusProps {
  loading: boolean
  error?: Error
  onRetry: () => void
}

/** Stands in the calendar, which shows meanwhile what it has. */
export function CalendarStatus({ loading, error, onRetry }: CalendarStatusProps) {
  // Checked before loading, so a retry leaves the failure in place and is told there through
  // isTrying, without a second notice over the days.
  if (error)
    return (
      <AboveDays>
        <FailedRead failure={error} isTrying={loading} tryAgain={onRetry} />
      </AboveDays>
    )
  if (!loading) return null
  return (
    <Floating>
      <Loader size={40} isRelative text={<Translate id="loading_more_events" defaultText="Loading more events..." />} />
    </Floating>
  )
}
