import { gql } from '~/graphql/gql/gql'

export const GET_ROOM_ANALYTICS_REPORT_EMAIL = gql<'GetRoomAnalyticsReportEmail'>`
  query GetRoomAnalyticsReportEmail($input: RoomAnalyticsReportEmailInput!) {
    getRoomAnalyticsReportEmail(input: $input)
  }
`
