import { STOP_MINI_APP_TASK } from '~/graphql/gql/src/miniApps/mutation/stopMiniAppTask'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import type { MiniAppChoice } from '../query/useMiniAppById'

export function useStopMiniAppTask() {
  const [stopMiniAppTask, state] = useChange((client, { accountId, miniAppId }: MiniAppChoice) =>
    sendChange(client, STOP_MINI_APP_TASK, { input: { accountId, miniAppId } }),
  )
  return { stopMiniAppTask, ...state }
}
