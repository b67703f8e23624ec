/*
 * Draws the analytics page: a month picker in the header and the sections below. Both read one
 * context, so the provider wraps them together.
 */
import { RoomPage } from '../RoomPage'
import { AnalyticsStructure } from './AnalyticsStructure'
import { withAnalyticsContextProvider } from './Context/AnalyticsContext'
import { DatePicker } from './DatePicker'

/** How the room was used in one month. */
export const Analytics = withAnalyticsContextProvider(function Analytics() {
  return (
    <RoomPage type="analytics" labelId="analytics" extraProps={<DatePicker />}>
      <AnalyticsStructure />
    </RoomPage>
  )
})
