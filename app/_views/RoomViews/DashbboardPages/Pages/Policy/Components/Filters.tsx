import { styled } from 'kits/settings-theme/themeIndex'
import { DebouncedFilter } from '~/_components/FilterField/DebouncedFilter'
import { ChoiceToggles } from '~/_components/Toggles/ChoiceToggles'
import { Section } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { usePolicyDashboardContext } from '../Context/PolicyDashboardContext'
import { DownloadButton } from './DownloadButton'

const Row = styled('div')({ display: 'flex', justifyContent: 'flex-end', marginBottom: '0.5rem' })

export function Filters() {
  const { onSetCompleteness, onSetSearchValue } = usePolicyDashboardContext()
  return (
    <Section hideMarginBottom>
      <Row>
        <DownloadButton />
      </Row>
      <ChoiceToggles labels={{ all: 'all', incomplete: 'incomplete' }} onChange={onSetCompleteness} />
      <DebouncedFilter labelId="search" placeholder="" onChange={onSetSearchValue} delay={800} padded />
    </Section>
  )
}
