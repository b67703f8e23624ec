import { useDocumentTitle } from 'kits/react-tools/useDocumentTitle'
import { useTranslate } from '~/_translate/useTranslate'
import { RoomPage } from '../RoomPage'
import { AnalyticsStructure } from './AnalyticsStructure'
import { withAnalyticsContextProvider } from './Context/AnalyticsContext'
import { DatePicker } from './DatePicker'

/** How the room was used in one month. */
export const Analytics = withAnalyticsContextProvider(function Analytics() {
  useDocumentTitle(useTranslate({ id: 'analytics' }))
  return (
    <RoomPage type="analytics" labelId="analytics" extraProps={<DatePicker />}>
      <AnalyticsStructure />
    </RoomPage>
  )
})
