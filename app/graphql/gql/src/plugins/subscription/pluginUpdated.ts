import { gql } from '~/graphql/gql/gql'
import { PLUGIN_DETAILS_FIELDS } from '../fragments/pluginDetailsFields'

export const PLUGIN_UPDATED = gql<'PluginUpdated'>`
  subscription PluginUpdated($appId: Int!) {
    pluginUpdated(appId: $appId) {
      ...pluginDetailsFields
    }
  }
  ${PLUGIN_DETAILS_FIELDS}
`
