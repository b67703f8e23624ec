export { GET_APP_ANALYTICS } from './getAppAnalytics'
export { GET_ROOM_ANALYTICS_REPORT_EMAIL } from './getRoomAnalyticsReportEmail'
