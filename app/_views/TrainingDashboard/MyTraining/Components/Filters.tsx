import { faMagnifyingGlass } from '@fortawesome/free-solid-svg-icons/faMagnifyingGlass'
import { DebouncedInput } from 'kits/form-controls/formControlsIndex'
import { Section } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { useTranslate } from '~/_translate/useTranslate'
import { StatusToggles } from '~/_views/TrainingDashboard/shared/StatusToggles'
import { useMyTrainingContext } from '../Context/MyTrainingContext'

export function Filters() {
  const { onSetStatusType, onSearchValue } = useMyTrainingContext()
  return (
    <Section hideMarginBottom>
      <StatusToggles onChange={onSetStatusType} />
      <DebouncedInput
        padded
        showAdornment
        adornment={faMagnifyingGlass}
        aria-label={useTranslate({ id: 'search' })}
        enterKeyHint="search"
        delay={800}
        onChange={onSearchValue}
      />
    </Section>
  )
}
