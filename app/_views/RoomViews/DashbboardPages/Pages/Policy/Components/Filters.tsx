/*
 * Narrows the member list by completeness and search text, and offers it as a report. Both
 * controls write into the page's context, whose question to the server is built from these values,
 * so a change leads to a new reading. The download button takes the same values from there, which
 * keeps report and list alike.
 */
import { Row } from 'kits/settings-theme/themeIndex'
import { DebouncedFilter } from '~/_components/FilterField/DebouncedFilter'
import { ReportButton } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { ChoiceToggles } from '~/_components/Toggles/ChoiceToggles'
import { Section } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { usePolicyDashboardReport } from '~/graphql/hooks/dashboards/query/usePolicyDashboardReport'
import { usePolicyDashboardContext } from '../Context/PolicyDashboardContext'

/** The list as it is filtered. */
function DownloadButton() {
  const { roomId, filters } = usePolicyDashboardContext()
  const { getReport } = usePolicyDashboardReport({ roomId })
  return <ReportButton getReport={({ email }) => getReport({ ...filters, email })} />
}

export function Filters() {
  // The search text is passed on with a delay, so that not every key asks the server.
  const { onSetCompleteness, onSetSearchValue } = usePolicyDashboardContext()
  return (
    <Section hideMarginBottom>
      <Row justify="end" style={{ marginBottom: '0.5rem' }}>
        <DownloadButton />
      </Row>
      <ChoiceToggles labels={{ all: 'all', incomplete: 'incomplete' }} onChange={onSetCompleteness} />
      <DebouncedFilter labelId="search" placeholder="" onChange={onSetSearchValue} delay={800} padded />
    </Section>
  )
}
