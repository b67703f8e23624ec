import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { createContext, type ReactNode, useContext, useState } from 'react'
import type { RecordForm } from '~/_components/RecordForm/createRecordForm'
import { useRecordForm } from '~/_components/RecordForm/useRecordForm'
import {
  type NewsletterDetails,
  useCreateNewsletter,
  useReadNewsletter,
  useUpdateNewsletter,
} from '~/graphql/hooks/newsletters/newslettersHooksIndex'
import { getDefaultNewsletter, type NewsletterValues, newsletterRules, toNewsletterValues } from './newsletterValues'

interface NewsletterSettings {
  form: RecordForm<NewsletterValues>
  /** A new newsletter has none. */
  newsletterId?: number
}
const NewsletterSettingsContext = createContext<NewsletterSettings | undefined>(undefined)

/** The newsletter that is written in the dialog around. */
export const useNewsletterSettingsContext = () => useContext(NewsletterSettingsContext)!

export interface NewsletterToEdit {
  newsletter?: NewsletterDetails
  /** Whose posts a new one brings at first. */
  room?: Parameters<typeof getDefaultNewsletter>[0]['room']
}

const roomIdsOf = ({ roomAssociated }: NewsletterValues): number[] =>
  roomAssociated.map(({ typeSpecificProps }) => typeSpecificProps.id)

export function NewsletterSettingsContextProvider({
  newsletter,
  room,
  children,
}: NewsletterToEdit & { children: ReactNode }) {
  const { app_logo: appLogo } = useAppSettings()
  const [empty] = useState(() => getDefaultNewsletter({ appLogo, room }))
  const newsletterId = newsletter?.id
  const held = newsletter && toNewsletterValues(newsletter)
  const readNewsletter = useReadNewsletter()
  const { createNewsletter } = useCreateNewsletter()
  const { updateNewsletter } = useUpdateNewsletter({ newsletterId: newsletterId ?? 0 })
  const form = useRecordForm<NewsletterValues>({
    empty,
    held,
    rules: newsletterRules,
    read:
      held &&
      (async () => {
        const now = await readNewsletter(newsletter.id, roomIdsOf(held))
        return now && toNewsletterValues(now)
      }),
    async save({ roomAssociated, ...values }) {
      const input = { ...values, roomIds: roomIdsOf({ roomAssociated, ...values }) }
      return toNewsletterValues(await (held ? updateNewsletter(input) : createNewsletter(input)))
    },
  })
  return <NewsletterSettingsContext value={{ form, newsletterId }}>{children}</NewsletterSettingsContext>
}
