import { gql } from '~/graphql/gql/gql'
import { SVG_ICON_FIELDS } from '~/graphql/gql/src/icons/fragments/svgIconFields'

export const ROOM_FIELDS = gql<'roomFields'>`
  fragment roomFields on Room {
    name
    id
    isSubscribed
    admins {
      id
      displayName
      avatarSrc
      alias
    }
    totalMembers
    folders {
      id
      name
      subscribed
      form {
        id
        type
      }
      typeSpecificProps
    }
    showPostsInHomefeed
    isPrivate
    iconUrl
    typeSpecificProps
    type
    isMember
    bannerIconUrl
    svgIcon {
      ...svgIconFields
    }
  }
  ${SVG_ICON_FIELDS}
`
