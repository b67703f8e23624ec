import { gql } from '~/graphql/gql/gql'

export const PLUGIN_DETAILS_FIELDS = gql<'pluginDetailsFields'>`
  fragment pluginDetailsFields on Plugin {
    id
    appId
    label
    description
    type
    typeSpecificProps
    options
    isLegacy
    active
    acl {
      security
      includeUserGroupIds
      excludeUserGroupIds
    }
    deleted
  }
`
