import type { newsletterDetailsFieldsFragment } from '~/graphql/gql/generated'

/** When a newsletter is sent, and how. */
export interface NewsletterSettings {
  /** `daily` or `weekly`. */
  frequency?: string
  /** One of `daysOfWeekOptions`; a daily one has it, too. */
  dayOfWeek?: string
  /** "09:30 AM" */
  time?: string
  /** In which `time` and `dayOfWeek` are meant, by its IANA name. */
  timeZone?: string
  includeAttachments?: boolean
}

export type NewsletterDetails = Omit<newsletterDetailsFieldsFragment, 'settings'> & {
  settings?: NewsletterSettings | null
}
