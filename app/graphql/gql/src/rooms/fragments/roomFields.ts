/*
 * Defines the shared room fields, with admins and folders but only a count of members.
 */
import { gql } from '~/graphql/gql/gql'
import { SVG_ICON } from '~/graphql/gql/src/icons/svgIcon'

/**
 * SVG_ICON is expanded inside the selection set, so it has to stay a plain selection, not a
 * fragment definition.
 */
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
    ${SVG_ICON}
  }
`
