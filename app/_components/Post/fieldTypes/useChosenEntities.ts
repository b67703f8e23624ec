/*
 * Turns the value of a picker into entities to show, and a new choice into text to send. The text
 * holds ids without names, so the entities last chosen are kept beside it, and readEntities looks
 * names up in them and in the saved ones.
 */
import { useOnChange } from 'kits/react-tools/useOnChange'
import { useMemo, useState } from 'react'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import type { FieldComponentProps } from './FieldComponentProps'
import { useFieldValue } from './useFieldValue'
import { readEntities, type WrittenEntities, writeEntities } from './writtenEntities'

export interface SavedEntities<Saved> extends WrittenEntities {
  fromSaved: (saved: Saved) => SearchEntity[]
}

type ChoiceProps<Saved> = Pick<
  FieldComponentProps<string, Saved>,
  'localValue' | 'savedValue' | 'preFilledValue' | 'chosen' | 'onChange'
>

/** `useFieldValue` for a field that is a picker. `form` is a constant. */
export function useChosenEntities<Saved>(props: ChoiceProps<Saved>, form: SavedEntities<Saved>) {
  const { savedValue } = props
  // A text once the member has chosen, but in the saved shape before that; the branches below tell
  // the two apart.
  const [value, change] = useFieldValue<string, Saved>(props)
  const [chosen, setChosen] = useState(props.chosen)
  useOnChange(props.chosen, setChosen)

  const entities = useMemo(() => {
    // Needed for an entry too, as its names may come from here. An emptied choice is "" and gives
    // no entities, whatever is saved.
    const saved = savedValue ? form.fromSaved(savedValue) : []
    if (!value || value === savedValue) return value ? saved : []
    if (typeof value !== 'string') return form.fromSaved(value)
    // chosen texts may hold commas themselves
    if (chosen && writeEntities(chosen, form) === value) return chosen
    return readEntities(value, [...(chosen ?? []), ...saved], form)
  }, [value, savedValue, chosen, form])

  const choose = (next: SearchEntity[]) => {
    // Kept before the text is passed on, since "users-3" alone has no name to show.
    setChosen(next)
    change(writeEntities(next, form), next)
  }
  return [entities, choose] as const
}
