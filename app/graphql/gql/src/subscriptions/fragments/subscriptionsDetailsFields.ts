/*
 * Gathers what a set of subscriptions covers: hashtags, rooms with their folders, users and saved
 * searches.
 */
import { gql } from '~/graphql/gql/gql'
import { SVG_ICON } from '~/graphql/gql/src/icons/svgIcon'

/**
 * `SVG_ICON` is spliced in among the room's fields, so it has to remain a piece of selection, not
 * a fragment definition.
 */
export const SUBSCRIPTIONS_DETAILS_FIELDS = gql<'subscriptionsDetailsFields'>`
  fragment subscriptionsDetailsFields on Subscriptions {
    id
    hashtags
    rooms {
      name
      id
      isSubscribed
      iconUrl
      ${SVG_ICON}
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
`
