/*
 * Shows the analytics context's map data as a heat map under a header with its own download.
 * Without data the whole section is left out.
 */
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { lazyPart } from 'kits/loaders/lazyPart'
import { Section } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { useAnalyticsContext } from '../Context/AnalyticsContext'
import { SectionHeader } from './SectionHeader'

/**
 * The map's code is loaded on demand; its named export is rewrapped as default, and a 300 pixel
 * high block holds the place meanwhile.
 */
const HeatMap = lazyPart(
  async () => ({ default: (await import('~/_components/Map/HeatMap')).HeatMap }),
  <div style={{ height: 300 }} />,
)

export function VisitorMap() {
  const { mapData, date } = useAnalyticsContext()
  if (!mapData.length) return null
  return (
    <ErrorBoundary resetKey={date}>
      <Section>
        <SectionHeader labelId="visitor_map" downloadEnum="visitor_map_information" />
        <HeatMap data={mapData} />
      </Section>
    </ErrorBoundary>
  )
}
