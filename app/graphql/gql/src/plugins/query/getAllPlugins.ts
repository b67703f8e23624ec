import { gql } from '~/graphql/gql/gql'
import { PLUGIN_DETAILS_FIELDS } from '../fragments/pluginDetailsFields'

export const GET_ALL_PLUGINS = gql<'GetAllPlugins'>`
  query GetAllPlugins {
    getAllPlugins {
      ...pluginDetailsFields
    }
  }
  ${PLUGIN_DETAILS_FIELDS}
`
