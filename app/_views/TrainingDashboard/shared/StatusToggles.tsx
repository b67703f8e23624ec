import { ToggleContentView } from '~/_components/Toggles/ToggleContentView'
import { Translate } from '~/_translate/Translate'

const statuses = ['all', 'incomplete', 'complete'] as const

interface StatusTogglesProps {
  onChange: (status: (typeof statuses)[number]) => void
}

/** Chooses whether a list shows what is complete, what isn't, or both, as at first. */
export const StatusToggles = ({ onChange }: StatusTogglesProps) => (
  <ToggleContentView toggles={statuses.map((id) => ({ id, label: <Translate id={id} />, onClick: onChange }))} />
)
