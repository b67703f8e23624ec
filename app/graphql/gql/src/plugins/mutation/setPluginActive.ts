import { gql } from '~/graphql/gql/gql'
import { PLUGIN_DETAILS_FIELDS } from '../fragments/pluginDetailsFields'

export const SET_PLUGIN_ACTIVE = gql<'SetPluginActive'>`
  mutation SetPluginActive($pluginId: Int!) {
    setPluginActive(pluginId: $pluginId) {
      ...pluginDetailsFields
    }
  }
  ${PLUGIN_DETAILS_FIELDS}
`
