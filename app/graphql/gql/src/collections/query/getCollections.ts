import { gql } from '~/graphql/gql/gql'

export const GET_COLLECTIONS = gql<'GetCollections'>`
  query GetCollections {
    getCollections {
      id
      value
      iconUrl
      svgIcon {
        name
        color
        secondaryColor
        backgroundColor
        spin
        type
      }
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
