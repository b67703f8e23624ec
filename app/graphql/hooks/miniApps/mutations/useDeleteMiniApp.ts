import { DELETE_MINI_APP } from '~/graphql/gql/src/miniApps/mutation/deleteMiniApp'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import type { MiniAppChoice } from '../query/useMiniAppById'

/** The list still has it until it is read again. */
export function useDeleteMiniApp() {
  const [deleteMiniApp, state] = useChange((client, { accountId, miniAppId }: MiniAppChoice) =>
    sendChange(client, DELETE_MINI_APP, { input: { accountId, miniAppId } }),
  )
  return { deleteMiniApp, ...state }
}
