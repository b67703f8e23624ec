import { uniq } from 'es-toolkit'
import { type ReactNode, useMemo } from 'react'
import { AutoComplete } from '~/_components/AutoComplete/AutoComplete'
import { useTranslate } from '~/_translate/useTranslate'
import { getSearchStringEntity } from '~/graphql/hooks/search/searchHooksIndex'

interface TextsPickerProps {
  label: ReactNode
  placeholder?: string
  /** Written as JSON, it may be a single one, or numbers. */
  texts?: unknown
  onChange: (texts: string[]) => void
}

/** Several texts of the administrator's own. They may hold commas, pasted ones too. */
export function TextsPicker({ label, placeholder, texts, onChange }: TextsPickerProps) {
  const hint = useTranslate({ id: 'type_to_add_ellipsis', defaultText: 'Type to add...' })
  const entries = useMemo(() => uniq([texts ?? []].flat().map(String)).map(getSearchStringEntity), [texts])
  return (
    <AutoComplete
      multiple
      allowCreateOption
      allowPaste="asText"
      label={label}
      placeholder={placeholder ?? hint}
      value={entries}
      onStateChange={(chosen) => onChange(uniq(chosen.flatMap(({ label }) => label ?? [])))}
    />
  )
}
