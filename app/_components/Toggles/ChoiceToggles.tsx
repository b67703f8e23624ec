import { Translate } from '~/_translate/Translate'
import { ToggleContentView } from './ToggleContentView'

interface ChoiceTogglesProps<Choice extends string> {
  /** The phrase of each choice, in their order; of a counted one the form for many shows. */
  labels: Record<Choice, string>
  /** The first one without it. */
  selected?: Choice
  onChange: (choice: Choice) => void
}

/** Has one of a few choices made, whose content stands elsewhere. */
export function ChoiceToggles<Choice extends string>({ labels, selected, onChange }: ChoiceTogglesProps<Choice>) {
  const choices = Object.keys(labels) as Choice[]
  return (
    <ToggleContentView
      defaultSelected={selected && choices.indexOf(selected)}
      toggles={choices.map((id) => ({
        id,
        label: <Translate id={labels[id]} extraProps={{ smart_count: 2 }} />,
        onClick: onChange,
      }))}
    />
  )
}
