import { gql } from '~/graphql/gql/gql'

export const ROOM_DETAILS_FIELDS = gql<'roomDetailsFields'>`
  fragment roomDetailsFields on Room {
    name
    id
    isSubscribed
    admins {
      id
      displayName
      avatarSrc
      alias
    }
    members {
      id
      displayName
      alias
      avatarSrc
      isRoomAdmin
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
