import { gql } from '~/graphql/gql/gql'

export const GROUP_FIELDS = gql<'groupFields'>`
  fragment groupFields on Group {
    id
    appId
    name
    type
    rooms
    roomCount
    memberCount
    pluginCount
    syncSetting {
      syncSettingId
      groupDN
    }
    userAttributes
    ownerRooms
  }
`
