import type { MiniAppByIdInput } from '~/graphql/gql/generated'
import { DELETE_MINI_APP } from '~/graphql/gql/src/miniApps/mutation/deleteMiniApp'
import { withoutRecord } from '~/graphql/polyfill/settleInList'
import { anyAnswer, sendChange, useChange } from '~/graphql/polyfill/useChange'

/** No list shows it any more, whether or not that can be read again. */
export function useDeleteMiniApp() {
  const [deleteMiniApp, state] = useChange(async (client, input: MiniAppByIdInput) => {
    await sendChange(client, anyAnswer(DELETE_MINI_APP), { input })
    const gone = client.cache.identify({ __typename: 'MiniApp', id: input.miniAppId })
    client.cache.modify({ fields: { getMiniApps: withoutRecord('apps', gone) } })
  })
  return { deleteMiniApp, ...state }
}
