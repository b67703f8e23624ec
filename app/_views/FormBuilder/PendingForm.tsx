/*
 * Fills the place of a form that isn't there, with either a loader or the failure and a way to
 * read again.
 */
import { LateLoader } from 'kits/loaders/loaderIndex'
import { isGone } from '~/_components/ReadFailure/isGone'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useTryAgain } from '~/_components/ReadFailure/useTryAgain'
import { Translate } from '~/_translate/Translate'

interface PendingFormProps {
  query: { loading: boolean; error?: unknown; refetch: () => unknown }
  size: number
  loadingId?: string
}

/** Stands in the place of a form as long as there is none. */
export function PendingForm({
  query: { loading, error, refetch },
  size,
  loadingId = 'loading_form',
}: PendingFormProps) {
  // An error counts first. With no error and nothing loading, the read has ended without a form,
  // which is treated as one that is gone.
  const reading = useTryAgain(error ?? (loading ? undefined : isGone), refetch)
  if (reading.failure) return <FailedRead {...reading} />
  return <LateLoader size={size} isRelative text={<Translate id={loadingId} defaultText="Loading form..." />} />
}
