/*
 * Shows that a draft is scheduled and, once its time can be formatted, when it goes out, with the
 * zone named after the time.
 */
import { useFormatTimestamp } from '~/_helpers/time/useFormatTimestamp'
import { Translate } from '~/_translate/Translate'
import { Chip, Status } from './parts'
import type { SectionProps } from './SectionProps'

export function ScheduledDraft({ scheduledTime }: SectionProps) {
  const time = useFormatTimestamp(scheduledTime, 'D MMM, YYYY h:mm A z')
  return (
    <>
      <Status>
        <Translate id="scheduled" defaultText="Scheduled" />
      </Status>
      {time && <Chip>{time}</Chip>}
    </>
  )
}
