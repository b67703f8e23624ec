/*
 * Requests a room's analytics report by email through `useReport`, whose other state passes
 * through unchanged.
 */
import { GET_ROOM_ANALYTICS_REPORT_EMAIL } from '~/graphql/gql/src/analytics/query/getRoomAnalyticsReportEmail'
import { useReport } from '~/graphql/polyfill/useReport'

interface RoomReport {
  roomId: string
  /** Names the section. */
  downloadEnum: string
  email: string
  /** The month, such as "2025-05". */
  date: string
}

export function useRoomAnalyticsReportEmail() {
  const { getReport, ...state } = useReport(GET_ROOM_ANALYTICS_REPORT_EMAIL)
  return {
    ...state,
    // The room id comes last to replace the string: "12" is sent as 12, while text without leading
    // digits becomes NaN.
    getReport: (wanted: RoomReport) => getReport({ ...wanted, roomId: Number.parseInt(wanted.roomId, 10) }),
  }
}
