import type { MailDesign } from '~/_components/EmailEditor/mailDesigner'
import { mergeEntries } from '~/_components/RecordForm/mergeEntries'
import { noList } from '~/_components/RecordForm/noList'
import type { RecordRules } from '~/_components/RecordForm/takeOverChanges'
import { guessTimezone } from '~/_helpers/time/guessTimezone'
import type { NewsletterDetails, NewsletterSettings } from '~/graphql/hooks/newsletters/newslettersHooksIndex'
import { getSearchRoomEntity, type SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { daysOfWeekOptions } from '~/types/globalOptions'
import { writeTime } from './clockTime'
import { getDefaultHtmlBodyDesignTemplate } from './getDefaultHtmlBodyDesignTemplate'

/** A newsletter as it is written. */
export interface NewsletterValues {
  settings: NewsletterSettings
  htmlBodyDesignTemplate: MailDesign | null
  subjectText: string
  /** The rooms whose posts it brings, as pickers have them. */
  roomAssociated: SearchEntity[]
}

/** Colleagues may add a room while another one is taken out here. */
export const newsletterRules: RecordRules<NewsletterValues> = {
  records: { settings: {} },
  merge: { roomAssociated: mergeEntries<SearchEntity>(() => false) },
}

export const toNewsletterValues = (newsletter: NewsletterDetails): NewsletterValues => ({
  settings: newsletter.settings ?? {},
  htmlBodyDesignTemplate: newsletter.htmlBodyDesignTemplate ?? null,
  subjectText: newsletter.subjectText ?? '',
  roomAssociated: newsletter.roomAssociated?.map(getSearchRoomEntity) ?? noList,
})

/** Once a week from the last quarter of an hour on. */
function getDefaultTimeSettings(): NewsletterSettings {
  const now = new Date()
  const minutes = 15 * Math.floor(now.getMinutes() / 15)
  return {
    time: writeTime(`${now.getHours()}:${minutes}`),
    timeZone: guessTimezone(),
    dayOfWeek: daysOfWeekOptions.at(now.getDay() - 1)!.value, // weeks begin on Monday there, and on Sunday here
    frequency: 'weekly',
  }
}

interface NewNewsletter {
  /** Its address. */
  appLogo?: string
  room?: Parameters<typeof getSearchRoomEntity>[0]
}
export const getDefaultNewsletter = ({ appLogo, room }: NewNewsletter): NewsletterValues => ({
  settings: getDefaultTimeSettings(),
  roomAssociated: room ? [getSearchRoomEntity(room)] : [],
  subjectText: 'New weekly digest',
  htmlBodyDesignTemplate: getDefaultHtmlBodyDesignTemplate(appLogo),
})
