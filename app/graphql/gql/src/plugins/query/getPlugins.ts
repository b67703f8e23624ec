import { gql } from '~/graphql/gql/gql'

export const GET_PLUGINS = gql<'GetPlugins'>`
  query GetPlugins {
    getPlugins {
      id
      appId
      label
      description
      type
      typeSpecificProps
    }
  }
`
