import { gql } from '~/graphql/gql/gql'

export const COLLECTION_DETAILS_FIELDS = gql<'collectionDetailsFields'>`
  fragment collectionDetailsFields on Collection {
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
        id
        type
        hideFolders
      }
    }
  }
`
