import { gql } from '~/graphql/gql/gql'
import { PLUGIN_DETAILS_FIELDS } from '../fragments/pluginDetailsFields'

export const CREATE_PLUGIN = gql<'CreatePlugin'>`
  mutation CreatePlugin($input: CreatePluginInput!) {
    createPlugin(input: $input) {
      ...pluginDetailsFields
    }
  }
  ${PLUGIN_DETAILS_FIELDS}
`
