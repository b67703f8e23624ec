import { gql } from '~/graphql/gql/gql'
import { SVG_ICON_FIELDS } from '~/graphql/gql/src/icons/fragments/svgIconFields'

export const SUBSCRIPTIONS_DETAILS_FIELDS = gql<'subscriptionsDetailsFields'>`
  fragment subscriptionsDetailsFields on Subscriptions {
    id
    hashtags
    rooms {
      name
      id
      isSubscribed
      iconUrl
      svgIcon {
        ...svgIconFields
      }
      totalMembers
      folders {
        id
        name
        form {
          id
          type
        }
        subscribed
      }
      isPrivate
      typeSpecificProps
    }
    users {
      id
      displayName
      avatarSrc
      roomsIdsAdminOf
      adminLevel
      external
      email
      groupIds
      alias
    }
    savedSearches {
      id
      name
      params
      subscribed
      createdTimestamp
      typeSpecificProps
    }
  }
  ${SVG_ICON_FIELDS}
`
