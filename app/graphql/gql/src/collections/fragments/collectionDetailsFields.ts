import { gql } from '~/graphql/gql/gql'
import { SVG_ICON_FIELDS } from '~/graphql/gql/src/icons/fragments/svgIconFields'

export const COLLECTION_DETAILS_FIELDS = gql<'collectionDetailsFields'>`
  fragment collectionDetailsFields on Collection {
    id
    value
    iconUrl
    svgIcon {
      ...svgIconFields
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
  ${SVG_ICON_FIELDS}
`
