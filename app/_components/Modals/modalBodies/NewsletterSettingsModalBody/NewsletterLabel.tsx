import type { NewsletterDetails } from '~/graphql/hooks/newsletters/newslettersHooksIndex'
import { daysOfWeekOptionsMap, frequencyOptionsMap } from '~/types/globalOptions'

/** When a newsletter is sent, in one line: daily ones name a day, too. What isn't stored is left out. */
export function NewsletterLabel({ newsletter: { settings } }: { newsletter: Pick<NewsletterDetails, 'settings'> }) {
  const { frequency = '', dayOfWeek = '', time } = settings ?? {}
  const day = daysOfWeekOptionsMap[dayOfWeek]
  return [frequencyOptionsMap[frequency], day && `on ${day}`, time && `at ${time}`].filter(Boolean).join(' ')
}
