import { uniq } from 'es-toolkit'
import { useHeldBack } from 'kits/react-tools/HeldBack'
import { type ReactNode, useId, useMemo } from 'react'
import { AutoComplete } from '~/_components/AutoComplete/AutoComplete'
import { useTranslate } from '~/_translate/useTranslate'
import { getSearchStringEntity } from '~/graphql/hooks/search/searchHooksIndex'

/** Says that something would be lost. No save has to wait for it: on the way to its button the field is left. */
const typed = Promise.resolve()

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
  const id = useId()
  useHeldBack(() => {
    const field = document.getElementById(id) as HTMLInputElement | null
    return field?.value.trim() ? typed : undefined
  })
  const entries = useMemo(() => uniq([texts ?? []].flat().map(String)).map(getSearchStringEntity), [texts])
  return (
    <AutoComplete
      id={id}
      multiple
      allowCreateOption
      allowPaste="asText"
      autoSelect // what was typed counts without Enter, too
      label={label}
      placeholder={placeholder ?? hint}
      value={entries}
      onStateChange={(chosen) => onChange(uniq(chosen.flatMap(({ label }) => label ?? [])))}
    />
  )
}
