import { gql } from '~/graphql/gql/gql'
import { MINI_APP_FIELDS } from '../fragments/miniAppFields'

export const SET_MINI_APP_ENDPOINT = gql<'SetMiniAppEndpoint'>`
  mutation SetMiniAppEndpoint($input: MiniAppEndpointInput!) {
    setMiniAppEndpoint(input: $input) {
      ...miniAppFields
    }
  }
  ${MINI_APP_FIELDS}
`
