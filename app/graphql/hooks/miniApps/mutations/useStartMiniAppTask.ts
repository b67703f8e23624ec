/*
 * Asks the server to start an app's task, named by the same input type that deletion takes;
 * nothing here polls afterwards.
 */
import type { MiniAppByIdInput } from '~/graphql/gql/generated'
import { START_MINI_APP_TASK } from '~/graphql/gql/src/miniApps/mutation/startMiniAppTask'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

export function useStartMiniAppTask() {
  const [startMiniAppTask, state] = useChange((client, input: MiniAppByIdInput) =>
    sendChange(client, START_MINI_APP_TASK, { input }),
  )
  return { startMiniAppTask, ...state }
}
