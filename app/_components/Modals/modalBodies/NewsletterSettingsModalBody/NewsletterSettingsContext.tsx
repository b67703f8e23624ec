/*
 * Holds the one form that the parts of the settings dialog share, for a new newsletter as well as
 * a stored one. The `newsletter` prop decides which: with it, the form has held values, can read
 * them anew and updates; without it, the form starts from defaults and creates. Rooms are whole
 * search results in the form and plain ids towards the server.
 */
import { createContext, type ReactNode, useContext, useState } from 'react'
import type { RecordForm } from '~/_components/RecordForm/createRecordForm'
import { useMayReplace } from '~/_components/RecordForm/useMayReplace'
import { useRecordForm } from '~/_components/RecordForm/useRecordForm'
import { Translate } from '~/_translate/Translate'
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
/**
 * There is no default, and the hook below asserts a value, so its users must be rendered inside
 * the provider.
 */
const NewsletterSettingsContext = createContext<NewsletterSettings | undefined>(undefined)

/** The newsletter that is written in the dialog around. */
export const useNewsletterSettingsContext = () => useContext(NewsletterSettingsContext)!

export interface NewsletterToEdit {
  newsletter?: NewsletterDetails
  /** Whose posts a new one brings at first. */
  room?: Parameters<typeof getDefaultNewsletter>[0]['room']
}

interface NewsletterSettingsContextProviderProps extends NewsletterToEdit {
  appLogo?: string
  children: ReactNode
}

/**
 * `hasRest` goes with the third answer, which keeps the colleague's design and still saves the
 * other changes.
 */
const designQuestion = {
  message: (
    <Translate
      id="newsletter_design_changed"
      defaultText="Somebody else has changed the design of this newsletter meanwhile. Do you want to replace it with yours?"
    />
  ),
  confirmButtonText: <Translate id="replace_design" defaultText="Replace the design" />,
  hasRest: true,
}

const roomIdsOf = ({ roomAssociated }: Pick<NewsletterValues, 'roomAssociated'>): number[] =>
  roomAssociated.map(({ typeSpecificProps }) => typeSpecificProps.id)

export function NewsletterSettingsContextProvider({
  newsletter,
  room,
  appLogo,
  children,
}: NewsletterSettingsContextProviderProps) {
  // Made once per dialog: the defaults depend on the clock, and a later render must not move them.
  const [empty] = useState(() => getDefaultNewsletter({ appLogo, room }))
  const newsletterId = newsletter?.id
  const held = newsletter && toNewsletterValues(newsletter)
  const readNewsletter = useReadNewsletter()
  const { createNewsletter } = useCreateNewsletter()
  // Hooks can't be called conditionally, so a new newsletter passes 0; `save` doesn't use this one
  // then.
  const { updateNewsletter } = useUpdateNewsletter({ newsletterId: newsletterId ?? 0 })
  const form = useRecordForm<NewsletterValues>({
    name: `newsletter ${newsletterId ?? 0}`,
    empty,
    held,
    rules: newsletterRules,
    read:
      held &&
      (async () => {
        // a save without an answer may have given it the rooms that are chosen here
        const roomIds = new Set([...roomIdsOf(held), ...roomIdsOf(form.get().values)])
        // With room 1 held and room 12 chosen instead, it asks with both, `[1, 12]`; the set drops
        // duplicates.
        const now = await readNewsletter(newsletter.id, [...roomIds])
        return now && toNewsletterValues(now)
      }),
    /** Nobody's hour with the designer is lost without a word. */
    mayReplace: useMayReplace('htmlBodyDesignTemplate', designQuestion),
    async save(values) {
      const { roomAssociated, ...rest } = values
      // A choice of room 12 is sent as `roomIds: [12]`, and `roomAssociated` itself is left out.
      const input = { ...rest, roomIds: roomIdsOf({ roomAssociated }) }
      await (held ? updateNewsletter(input) : createNewsletter(input))
      return true
    },
  })
  return <NewsletterSettingsContext value={{ form, newsletterId }}>{children}</NewsletterSettingsContext>
}
