import { gql } from '~/graphql/gql/gql'
import { MINI_APP_FIELDS } from '../fragments/miniAppFields'

export const START_MINI_APP_TASK = gql<'StartMiniAppTask'>`
  mutation StartMiniAppTask($input: MiniAppByIdInput!) {
    startMiniAppTask(input: $input) {
      ...miniAppFields
    }
  }
  ${MINI_APP_FIELDS}
`
