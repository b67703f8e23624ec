import { type ReactNode, useMemo } from 'react'
import { AutoComplete } from '~/_components/AutoComplete/AutoComplete'
import { getSearchStringEntity } from '~/graphql/hooks/search/searchHooksIndex'

const none: string[] = []

interface TextsPickerProps {
  label: ReactNode
  placeholder?: string
  texts?: string[]
  onChange: (texts: string[]) => void
}

/** Several texts of the administrator's own. They may hold commas, pasted ones too. */
export function TextsPicker({ label, placeholder, texts = none, onChange }: TextsPickerProps) {
  const entries = useMemo(() => texts.map(getSearchStringEntity), [texts])
  return (
    <AutoComplete
      multiple
      allowCreateOption
      allowPaste="asText"
      autoSelect // what was typed counts without Enter, too
      label={label}
      placeholder={placeholder}
      options={entries}
      value={entries}
      onStateChange={(chosen) => onChange(chosen.flatMap(({ label }) => label ?? []))}
    />
  )
}
