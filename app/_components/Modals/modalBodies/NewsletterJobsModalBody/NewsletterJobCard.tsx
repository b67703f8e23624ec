/*
 * Shows one sending of a newsletter as a card with a status icon and a time. The status decides
 * the icon, the wording and which timestamp is used. A finished job whose recipients, subject and
 * body are all present becomes a button that opens a preview of the sent mail; every other job is
 * a plain card with the same content.
 */
import { faCheck } from '@fortawesome/free-solid-svg-icons/faCheck'
import { faChevronRight } from '@fortawesome/free-solid-svg-icons/faChevronRight'
import { faClock } from '@fortawesome/free-solid-svg-icons/faClock'
import { faSpinner } from '@fortawesome/free-solid-svg-icons/faSpinner'
import { Icon, type IconDefinition } from 'kits/icons/iconIndex'
import { cardShadow, styled, T6 } from 'kits/settings-theme/themeIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { useFormatTimestamp } from '~/_helpers/time/useFormatTimestamp'
import { type Phrase, useTranslate } from '~/_translate/useTranslate'
import type { NewsletterJob } from '~/graphql/hooks/newsletters/newslettersHooksIndex'
import type { NewsletterJobStatus } from '~/types/schemaEnumerations'

/**
 * Rendered as a div or as a button. Border, background and text alignment are set to override the
 * browser's button look, and the pointer and hover rules match only when the element is a button.
 */
const Card = styled('div')(({ theme }) => ({
  display: 'flex',
  alignItems: 'center',
  boxSizing: 'border-box',
  width: '100%',
  minHeight: '2.5rem',
  padding: '0.25rem 0.5rem 0.25rem 0.25rem',
  border: 0,
  borderRadius: 6,
  background: theme.color.white,
  color: theme.color.neutral[600],
  boxShadow: cardShadow(theme),
  textAlign: 'start',
  'button&': { cursor: 'pointer' },
  '@media (hover: hover)': { 'button&:hover': { background: theme.color.neutral[50] } },
}))
/**
 * Takes the free width, which pushes the chevron of a clickable card to the far end.
 */
const Time = styled(T6)({ flex: 1 })

/**
 * Typed as a Record over the statuses, as are the names below, so a status added to the
 * enumeration fails to compile until it has an entry.
 */
const statusIconMap: Record<NewsletterJobStatus, IconDefinition> = {
  scheduled: faClock,
  running: faSpinner,
  done: faCheck,
}
const statusNames: Record<NewsletterJobStatus, Phrase> = {
  scheduled: { id: 'newsletter_job_scheduled', defaultText: 'Scheduled' },
  running: { id: 'newsletter_job_running', defaultText: 'Being sent' },
  done: { id: 'newsletter_job_done', defaultText: 'Sent' },
}

/** One time that the newsletter is sent. What went out can be looked at. */
export function NewsletterJobCard({ job }: { job: NewsletterJob }) {
  const { emails, subjectText, htmlBody, scheduledAt, updatedAt } = job
  // A job without a status counts as done. The cast does not check the value at run time.
  const status = (job.status ?? 'done') as NewsletterJobStatus
  const { openModal } = useModal()
  // A scheduled job shows when it is due; a running or finished one shows its last update.
  const time = useFormatTimestamp(status === 'scheduled' ? scheduledAt : updatedAt, 'llll')
  // A status without an entry is shown under its own raw name instead of breaking the lookup.
  const statusText = useTranslate(statusNames[status] ?? { id: status, defaultText: status })
  const content = (
    <>
      <Icon icon={statusIconMap[status]} spin={status === 'running'} label={statusText} title={statusText} />
      <Time>{time}</Time>
    </>
  )
  // An empty string counts as missing too: a finished job with an empty subject stays a plain
  // card. Past this line the three values are known to be there, which the preview relies on.
  if (status !== 'done' || !emails || !subjectText || !htmlBody) return <Card>{content}</Card>
  const show = () => openModal(ModalTypes.sentEmailPreview, { noPadding: true }, { emails, subjectText, htmlBody })
  return (
    <Card as="button" onClick={show}>
      {content}
      <Icon icon={faChevronRight} />
    </Card>
  )
}
