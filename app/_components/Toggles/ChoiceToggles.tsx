import { Translate } from '~/_translate/Translate'
import { ToggleContentView } from './ToggleContentView'

interface ChoiceTogglesProps<Labels extends Record<string, string>> {
  /** The phrase of each choice, in their order; of a counted one the form for many shows. */
  labels: Labels
  /** The first one without it. */
  selected?: keyof Labels & string
  onChange: (choice: keyof Labels & string) => void
}

/** Has one of a few choices made, whose content stands elsewhere. */
export function ChoiceToggles<Labels extends Record<string, string>>(props: ChoiceTogglesProps<Labels>) {
  const { labels, selected, onChange } = props
  const choices = Object.keys(labels)
  return (
    <ToggleContentView
      defaultSelected={selected && choices.indexOf(selected)}
      toggles={choices.map((id) => ({
        id,
        label: <Translate id={labels[id]!} extraProps={{ smart_count: 2 }} />,
        onClick: onChange,
      }))}
    />
  )
}
