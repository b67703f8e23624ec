import { gql } from '~/graphql/gql/gql'
import { PLUGIN_DETAILS_FIELDS } from '../fragments/pluginDetailsFields'

export const UPDATE_PLUGIN = gql<'UpdatePlugin'>`
  mutation UpdatePlugin($input: UpdatePluginInput!) {
    updatePlugin(input: $input) {
      ...pluginDetailsFields
    }
  }
  ${PLUGIN_DETAILS_FIELDS}
`
