import { gql } from '~/graphql/gql/gql'
import { SVG_ICON } from '~/graphql/gql/src/icons/svgIcon'

export const GET_COLLECTIONS = gql<'GetCollections'>`
  query GetCollections {
    getCollections {
      id
      value
      iconUrl
      ${SVG_ICON}
      href
      config {
        showToAll
        usersBlacklist {
          id
          type
          alias
          displayName
          avatarSrc
        }
        usersAllowed {
          id
          type
          alias
          displayName
          avatarSrc
        }
        groupsAllowed {
          id
          type
          name
        }
        groupsBlacklist {
          id
          type
          name
        }
        globalHideFolders
        items {
          itemId
          type
          hideFolders
        }
      }
    }
  }
`
