import { Button } from 'kits/buttons/buttonIndex'
import { appearLate } from 'kits/loaders/appearLate'
import { Loader } from 'kits/loaders/loaderIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'

const Floating = styled('div')(({ theme: { color, shadows } }) => ({
  ...appearLate,
  position: 'absolute',
  top: '50%',
  left: '50%',
  zIndex: 15,
  transform: 'translate(-50%, -50%)',
  borderRadius: '0.375rem',
  background: color.white,
  boxShadow: shadows[1],
  whiteSpace: 'nowrap',
}))

interface CalendarStatusProps {
  loading: boolean
  hasFailed: boolean
  onRetry: () => void
}

/** Lies over the calendar, which shows meanwhile what it has. A toast has told what failed. */
export function CalendarStatus({ loading, hasFailed, onRetry }: CalendarStatusProps) {
  if (loading)
    return (
      <Floating style={{ padding: '0 1rem' }}>
        <Loader
          size={40}
          isRelative
          text={<Translate id="loading_more_events" defaultText="Loading more events..." />}
        />
      </Floating>
    )
  if (!hasFailed) return null
  return (
    <Floating>
      <Button tertiary withBorder width="fit-content" text={<Translate id="try_again" />} onClick={onRetry} />
    </Floating>
  )
}
