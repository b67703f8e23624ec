import { useApolloClient } from '@apollo/client/react'
import { useStore } from 'kits/react-tools/useStore'
import { createContext, type ReactNode, useContext, useEffect } from 'react'
import { type AppLinkEntry, appLinkEntriesOf, linkIdOf } from '~/_components/AppLinks/appLinkEntries'
import { mergeAppLinks } from '~/_components/AppLinks/mergeAppLinks'
import { useProfileContext } from '~/_components/Profile/ProfileContext'
import type { RecordForm } from '~/_components/RecordForm/createRecordForm'
import { noList } from '~/_components/RecordForm/noList'
import { useRecordForm } from '~/_components/RecordForm/useRecordForm'
import type { personalHomefeedAppsFieldsFragment } from '~/graphql/gql/generated'
import { GET_PERSONAL_HOMEFEED_APPS } from '~/graphql/gql/src/plugins/query/getPersonalHomefeedApps'
import { useUpdatePersonalHomefeedApps } from '~/graphql/hooks/plugins/mutations/useUpdatePersonalHomefeedApps'
import { readAnew } from '~/graphql/polyfill/readAnew'

interface Values {
  personalApps: AppLinkEntry[]
}
interface PersonalHomefeedAppsSettings extends Values {
  form: RecordForm<Values>
  setPersonalApps: (personalApps: AppLinkEntry[]) => void
}
const PersonalHomefeedAppsSettingsContext = createContext<PersonalHomefeedAppsSettings | undefined>(undefined)

/** The member's apps of one plugin, while they are arranged; every caller stands in a provider. */
export const usePersonalHomefeedAppsSettings = () => useContext(PersonalHomefeedAppsSettingsContext)!

/** All entries in one form, or an app that was moved to and fro would count as changed. */
const valuesOf = ({ typeSpecificProps }: Pick<personalHomefeedAppsFieldsFragment, 'typeSpecificProps'>): Values => ({
  personalApps: typeSpecificProps
    ? appLinkEntriesOf(typeSpecificProps).map((entry) => ({ t: 'link', id: linkIdOf(entry), locked: !!entry.locked }))
    : noList,
})

interface ProviderProps {
  plugin: personalHomefeedAppsFieldsFragment
  children: ReactNode
}

export function PersonalHomefeedAppsSettingsContextProvider({ plugin, children }: ProviderProps) {
  const client = useApolloClient()
  const { updatePlugin } = useUpdatePersonalHomefeedApps({ pluginId: plugin.id })
  const form = useRecordForm<Values>({
    name: `own home feed apps ${plugin.id}`,
    empty: { personalApps: [] },
    held: valuesOf(plugin),
    rules: { merge: { personalApps: mergeAppLinks } }, // new apps of the plugin come into it, too
    async read() {
      const { data } = await readAnew(client, { query: GET_PERSONAL_HOMEFEED_APPS, variables: {} })
      const record = data?.getPersonalHomefeedApps?.find(({ id }) => id === plugin.id)
      return record && valuesOf(record)
    },
    save: async ({ personalApps }) => valuesOf(await updatePlugin({ linkIds: personalApps.map(linkIdOf) })),
  })
  const personalApps = useStore(form, ({ values }) => values.personalApps)
  const setPersonalApps = (personalApps: AppLinkEntry[]) => form.change(() => ({ personalApps }))

  const { keepHomefeedTab } = useProfileContext()
  const isChanged = useStore(form, form.isChanged)
  useEffect(() => (isChanged ? keepHomefeedTab() : undefined), [isChanged, keepHomefeedTab])
  return (
    <PersonalHomefeedAppsSettingsContext value={{ form, personalApps, setPersonalApps }}>
      {children}
    </PersonalHomefeedAppsSettingsContext>
  )
}
