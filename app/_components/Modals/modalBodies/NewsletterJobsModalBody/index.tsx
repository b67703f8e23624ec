/*
 * Lists the jobs of one newsletter as cards under a heading. The hook's answer is split: the jobs
 * are drawn here, while the rest goes to `Awaited`, which stands between the list and a read that
 * is still running or has failed.
 */
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { LateLoader } from 'kits/loaders/loaderIndex'
import { styled, T4, T6 } from 'kits/settings-theme/themeIndex'
import { Awaited } from '~/_components/ReadFailure/Awaited'
import { Translate } from '~/_translate/Translate'
import { useNewsletterJobs } from '~/graphql/hooks/newsletters/newslettersHooksIndex'
import { NewsletterJobCard } from './NewsletterJobCard'

/**
 * The padding counts towards the width, which leaves 23rem for the cards. Past 70vh the column
 * scrolls by itself.
 */
const Column = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.5rem',
  boxSizing: 'border-box',
  width: '25rem',
  maxWidth: 'calc(100vw - 3rem)',
  maxHeight: '70vh',
  overflowY: 'auto',
  padding: '1rem',
})

interface NewsletterJobsModalBodyProps extends ModalBodyProps {
  newsletterId: number
}

/** When a newsletter was sent, and when it will be. */
export default function NewsletterJobsModalBody({ newsletterId, titleId }: NewsletterJobsModalBodyProps) {
  // `jobs` is mapped before `Awaited` gets its children, so it has to be an array even while
  // nothing is answered.
  const { data: jobs, isAnswered, ...read } = useNewsletterJobs({ newsletterId })
  return (
    <Column>
      <T4 as="h2" id={titleId}>
        <Translate id="newsletter_schedule" defaultText="Schedule" />
      </T4>
      <Awaited read={read} isHeld={isAnswered} loader={<LateLoader size={30} isRelative text="Loading history..." />}>
        {jobs.map((job) => (
          <NewsletterJobCard key={job.id} job={job} />
        ))}
        {!jobs.length && <T6 as="p">No digest has been scheduled or send out yet.</T6>}
      </Awaited>
    </Column>
  )
}
