import { gql } from '~/graphql/gql/gql'
import { SVG_ICON } from '~/graphql/gql/src/icons/svgIcon'

export const COLLECTION_DETAILS_FIELDS = gql<'collectionDetailsFields'>`
  fragment collectionDetailsFields on Collection {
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
        id
        type
        hideFolders
      }
    }
  }
`
