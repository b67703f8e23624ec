/*
 * Writes the two filters of the member's course list into the shared context. The status goes
 * there as it is chosen, the text after a delay, so that typing a word does not ask for courses at
 * each letter.
 */
import { DebouncedFilter } from '~/_components/FilterField/DebouncedFilter'
import { Section } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { StatusToggles } from '~/_views/TrainingDashboard/shared/StatusToggles'
import { useMyTrainingContext } from '../Context/MyTrainingContext'

export function Filters() {
  const { onSetStatusType, onSearchValue } = useMyTrainingContext()
  return (
    <Section hideMarginBottom>
      <StatusToggles onChange={onSetStatusType} />
      <DebouncedFilter labelId="search" placeholder="" delay={800} padded onChange={onSearchValue} />
    </Section>
  )
}
