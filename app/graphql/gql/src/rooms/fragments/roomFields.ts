import { gql } from '~/graphql/gql/gql'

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
      backgroundColor
      color
      name
      secondaryColor
      spin
      type
    }
  }
`
