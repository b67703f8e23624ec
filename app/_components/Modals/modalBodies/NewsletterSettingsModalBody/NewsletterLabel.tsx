import type { NewsletterDetails } from '~/graphql/hooks/newsletters/newslettersHooksIndex'
import { daysOfWeekOptionsMap, frequencyOptionsMap } from '~/types/globalOptions'

/** When a newsletter is sent, in one line: daily ones name a day, too. */
export function NewsletterLabel({ newsletter: { settings } }: { newsletter: Pick<NewsletterDetails, 'settings'> }) {
  const { frequency = '', dayOfWeek = '', time } = settings ?? {}
  return `${frequencyOptionsMap[frequency]} on ${daysOfWeekOptionsMap[dayOfWeek]} at ${time}`
}
