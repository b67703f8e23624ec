import { useOnChange } from 'kits/react-tools/useOnChange'
import { useState } from 'react'
import type { ChosenEntities } from '~/_components/Post/PostContext/types'
import type { FieldComponentProps } from './FieldComponentProps'

type ValueProps<Written, Saved> = Pick<
  FieldComponentProps<Written, Saved>,
  'localValue' | 'savedValue' | 'preFilledValue' | 'onChange'
>

/**
 * What an editing element shows, and what it changes that by: the member's own entry, else what is saved, else what was
 * pre-filled. Until the member enters something, a newer saved value is taken too. Where nobody hands the entry back, it
 * is kept here.
 */
export function useFieldValue<Written, Saved = Written>({
  localValue,
  savedValue,
  preFilledValue,
  onChange,
}: ValueProps<Written, Saved>) {
  const [entry, setEntry] = useState(localValue)
  useOnChange(localValue, (next) => setEntry(() => next))
  const change = (next: Written, chosen?: ChosenEntities) => {
    setEntry(() => next)
    onChange(next, chosen)
  }
  const value: Written | Saved | undefined = entry !== undefined ? entry : (savedValue ?? preFilledValue ?? undefined)
  return [value, change] as const
}
