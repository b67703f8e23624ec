import { gql } from '~/graphql/gql/gql'

export const DELETE_PLUGIN = gql<'DeletePlugin'>`
  mutation DeletePlugin($pluginId: Int!) {
    deletePlugin(pluginId: $pluginId) {
      id
      appId
      deleted
    }
  }
`
