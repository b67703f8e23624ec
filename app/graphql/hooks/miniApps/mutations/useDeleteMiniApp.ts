/*
 * Deletes an app through `deleteOnce`, which gets three steps: sending the mutation, finding the
 * app in the account's list, and clearing up once it is gone.
 */
import type { MiniAppByIdInput } from '~/graphql/gql/generated'
import { DELETE_MINI_APP } from '~/graphql/gql/src/miniApps/mutation/deleteMiniApp'
import { GET_MINI_APPS } from '~/graphql/gql/src/miniApps/query/getMiniApps'
import { deleteOnce } from '~/graphql/polyfill/deleteOnce'
import { withoutRecord } from '~/graphql/polyfill/settleInList'
import { anyAnswer, sendChange, useChange } from '~/graphql/polyfill/useChange'
import { readAllPages } from '~/graphql/polyfill/usePagedQuery'

/** No list shows it any more, whether or not that can be read again. */
export function useDeleteMiniApp({ onDeleted }: { onDeleted?: () => void } = {}) {
  const [deleteMiniApp, state] = useChange((client, input: MiniAppByIdInput) => {
    const { accountId, miniAppId } = input
    // The key names the app by its id, so different apps have different keys.
    return deleteOnce(client, `mini app ${miniAppId}`, {
      send: () => sendChange(client, anyAnswer(DELETE_MINI_APP), { input }),
      // Undefined when no page holds the app any more.
      async find() {
        const apps = await readAllPages(client, GET_MINI_APPS, { input: { accountId } }, 'apps')
        return apps.find(({ id }) => id === miniAppId)
      },
      onGone() {
        const gone = client.cache.identify({ __typename: 'MiniApp', id: miniAppId })
        // Apollo runs this for each stored `getMiniApps` field, whatever its arguments, so lists
        // of other inputs are covered too. `onDeleted` follows when the cache has changed.
        client.cache.modify({ fields: { getMiniApps: withoutRecord('apps', gone) } })
        onDeleted?.()
      },
    })
  })
  return { deleteMiniApp, ...state }
}
