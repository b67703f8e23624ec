/*
 * Counterpart of `useStartMiniAppTask` with the same input; it resolves with the mutation's answer
 * and doesn't itself check the task's state.
 */
import type { MiniAppByIdInput } from '~/graphql/gql/generated'
import { STOP_MINI_APP_TASK } from '~/graphql/gql/src/miniApps/mutation/stopMiniAppTask'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

export function useStopMiniAppTask() {
  const [stopMiniAppTask, state] = useChange((client, input: MiniAppByIdInput) =>
    sendChange(client, STOP_MINI_APP_TASK, { input }),
  )
  return { stopMiniAppTask, ...state }
}
