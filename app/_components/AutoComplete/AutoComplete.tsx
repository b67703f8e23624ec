import { lazyPart } from 'kits/loaders/lazyPart'
import { ContentLoader } from 'kits/loaders/loaderIndex'
import { useOnChange } from 'kits/react-tools/useOnChange'
import { memo, useState } from 'react'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import type { MultipleAutoCompleteProps } from './MultipleAutoCompleteProps'

const MultipleAutoComplete = lazyPart(
  () => import('./MultipleAutoComplete'),
  ({ label, padded, width }: MultipleAutoCompleteProps) => (
    <div style={{ width, padding: `${label ? '1.5rem' : 0} 0 ${padded ? '0.5rem' : 0}` }}>
      <ContentLoader width="100%" height="2.5rem" />
    </div>
  ),
)

/** For dialogs that need the picker with their first key. */
export const fetchPicker = MultipleAutoComplete.fetchCode

export interface AutoCompleteProps extends MultipleAutoCompleteProps {
  /** Several items can be chosen. */
  multiple?: boolean
  defaultValue?: SearchEntity[]
}

/** A picker that remembers what is chosen; an owner that passes `value` has the last word. */
export const AutoComplete = memo(function AutoComplete({
  multiple,
  value,
  defaultValue,
  onStateChange,
  ...rest
}: AutoCompleteProps) {
  const [chosen, setChosen] = useState(value ?? defaultValue)
  useOnChange(value, (given) => given && setChosen(given))
  const handleOnStateChange = (next: SearchEntity[]) => {
    setChosen(next)
    onStateChange?.(next)
  }
  return (
    <MultipleAutoComplete
      {...rest}
      {...(!multiple && { limitSelectOption: 1 })}
      value={chosen}
      onStateChange={handleOnStateChange}
    />
  )
})
