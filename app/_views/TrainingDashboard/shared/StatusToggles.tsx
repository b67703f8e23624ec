import { ChoiceToggles } from '~/_components/Toggles/ChoiceToggles'
import type { TrainingFilterType } from './useLearnerFilters'

const labels = { all: 'all', incomplete: 'incomplete', complete: 'complete' }

interface StatusTogglesProps {
  onChange: (status: TrainingFilterType) => void
}

/** Chooses whether a list shows what is complete, what isn't, or both, as at first. */
export const StatusToggles = ({ onChange }: StatusTogglesProps) => <ChoiceToggles labels={labels} onChange={onChange} />
