import { UPDATE_PERSONAL_HOMEFEED_APPS } from '~/graphql/gql/src/plugins/mutation/updatePersonalHomefeedApps'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

/** Stores which tiles of a plugin the member has above the home feed, by the ids of their menu links and in this order. */
export function useUpdatePersonalHomefeedApps({ pluginId }: { pluginId: number }) {
  const [updatePlugin, state] = useChange((client, { linkIds }: { linkIds: string[] }) =>
    sendChange(client, UPDATE_PERSONAL_HOMEFEED_APPS, { input: { pluginId, linkIds } }),
  )
  return { updatePlugin, ...state }
}
