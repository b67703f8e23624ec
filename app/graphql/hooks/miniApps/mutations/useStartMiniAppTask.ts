import { START_MINI_APP_TASK } from '~/graphql/gql/src/miniApps/mutation/startMiniAppTask'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import type { MiniAppChoice } from '../query/useMiniAppById'

export function useStartMiniAppTask() {
  const [startMiniAppTask, state] = useChange(
    (client, { accountId, miniAppId, taskCount }: MiniAppChoice & { taskCount: number }) =>
      sendChange(client, START_MINI_APP_TASK, { input: { accountId, miniAppId, taskCount } }),
  )
  return { startMiniAppTask, ...state }
}
