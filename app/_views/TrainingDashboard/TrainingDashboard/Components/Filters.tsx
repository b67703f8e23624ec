/*
 * Renders the filter row of the training dashboard and passes what is chosen or typed to the
 * context. The view decides what stands beside the search field: courses have neither profile
 * filter nor report button, while learners and direct reports get a report button of their own.
 */
import { ModalTypes } from '~/_components/Modals/useModal'
import { InputWithProfileFilter, Section } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { StatusToggles } from '~/_views/TrainingDashboard/shared/StatusToggles'
import { useTrainingDashboardContext } from '../Context/TrainingDashboardContext'
import { DirectReportsDownloadButton, DownloadButton } from './DownloadButtons'

export function Filters() {
  // Nothing is stored here; selectedFieldsCount merely tells the field how many profile fields are
  // in use.
  const { viewType, selectedFieldsCount, onSetType, onKeywordChange } = useTrainingDashboardContext()
  return (
    <Section hideMarginBottom>
      <StatusToggles onChange={onSetType} />
      <InputWithProfileFilter
        inputPlaceholderId="search"
        onChange={onKeywordChange}
        selectedFieldsCount={selectedFieldsCount}
        modalType={ModalTypes.trainingDashboardLearners}
        hideProfileFilter={viewType === 'courses'}
      >
        {viewType === 'learners' && <DownloadButton />}
        {viewType === 'directReports' && <DirectReportsDownloadButton />}
      </InputWithProfileFilter>
    </Section>
  )
}
