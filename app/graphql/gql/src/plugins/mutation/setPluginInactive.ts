import { gql } from '~/graphql/gql/gql'
import { PLUGIN_DETAILS_FIELDS } from '../fragments/pluginDetailsFields'

export const SET_PLUGIN_INACTIVE = gql<'SetPluginInactive'>`
  mutation SetPluginInactive($pluginId: Int!) {
    setPluginInactive(pluginId: $pluginId) {
      ...pluginDetailsFields
    }
  }
  ${PLUGIN_DETAILS_FIELDS}
`
