import { gql } from '~/graphql/gql/gql'
import { MINI_APP_FIELDS } from '../fragments/miniAppFields'

export const STOP_MINI_APP_TASK = gql<'StopMiniAppTask'>`
  mutation StopMiniAppTask($input: MiniAppByIdInput!) {
    stopMiniAppTask(input: $input) {
      ...miniAppFields
    }
  }
  ${MINI_APP_FIELDS}
`
