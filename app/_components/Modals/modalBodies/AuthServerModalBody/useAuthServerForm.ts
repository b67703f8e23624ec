import { useState } from 'react'
import type { RecordRules } from '~/_components/RecordForm/takeOverChanges'
import { useRecordForm } from '~/_components/RecordForm/useRecordForm'
import { isSecretSetting } from '~/_components/TypeSettings/isSecretSetting'
import { mergeLists } from '~/_components/TypeSettings/mergeLists'
import type { TypeSettings } from '~/_components/TypeSettings/TypeSettingsForm'
import { useCreateAuthServer } from '~/graphql/hooks/settings/mutations/useCreateAuthServer'
import { useUpdateAuthServerSettings } from '~/graphql/hooks/settings/mutations/useUpdateAuthServerSettings'
import type { AuthSettingRecord } from '~/graphql/hooks/settings/query/useExternalSyncSettings'
import { useReadExternalSyncSettings } from '~/graphql/hooks/settings/query/useReadExternalSyncSettings'
import { answered } from '~/graphql/polyfill/useChange'
import { useCreateOnce } from '~/graphql/polyfill/useCreateOnce'
import { useKeptAsMade } from '~/graphql/polyfill/useKeptAsMade'

export interface AuthServerValues {
  name: string
  type: string
  settings: TypeSettings
}
export const newAuthServer: AuthServerValues = { name: '', type: '', settings: {} }

/** The tenant writes some of the settings itself, and so does the page of an outside provider. */
const rules: RecordRules<AuthServerValues> = {
  records: {
    settings: {
      records: { sp: {}, idp: { records: { singleSignOnService: {}, singleLogoutService: {} } } },
      together: [['client_secret_json', 'client_id', 'client_secret']], // they come from one file
      merge: { search_domain_base: mergeLists, search_filter: mergeLists },
      isSecret: isSecretSetting,
    },
  },
}

const toValues = ({ name, type, typeSpecificProps }: AuthSettingRecord): AuthServerValues => ({
  name: name ?? '',
  type: type ?? '',
  settings: typeSpecificProps ?? {},
})

/** A sign-in server while it is set up. `server` is the stored one; after a creation the form goes on with the new one. */
export function useAuthServerForm(setting: AuthSettingRecord | undefined, closeModal: () => void) {
  const [server, setServer] = useState(setting)
  const { readAuthSetting, readAuthSettings } = useReadExternalSyncSettings()
  const { createAuthServer } = useCreateAuthServer()
  const { updateAuthServerSettings } = useUpdateAuthServerSettings({ authServerId: server?.id ?? 0 })

  const keepAsMade = useKeptAsMade()
  const createOnce = useCreateOnce(
    readAuthSettings,
    ({ name, type }, sent: AuthServerValues) => name === sent.name && type === sent.type,
  )

  async function create(values: AuthServerValues) {
    const made = await createOnce(
      values,
      async (findMade, isNew) => {
        const servers = (await answered(createAuthServer(values))).authSettings ?? []
        return findMade(servers) ?? servers.slice(-1).find(isNew) // its name may have been stored otherwise, as without spaces
      },
      keepAsMade,
    )
    if (made) setServer(made)
    else closeModal() // it is stored all the same, and would be made once more
  }
  const form = useRecordForm({
    name: `sign-in server ${server?.id ?? 0}`,
    empty: newAuthServer,
    held: server && toValues(server),
    rules,
    read:
      server &&
      (async () => {
        const now = await readAuthSetting(server.id)
        return now && toValues(now)
      }),
    async save(values) {
      await (server ? answered(updateAuthServerSettings(values)) : create(values))
      return true
    },
  })
  return { form, server }
}
