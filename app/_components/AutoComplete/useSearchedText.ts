import { useState } from 'react'
import type { MultipleAutoCompleteProps } from './MultipleAutoCompleteProps'

/** Notes by what the owner of a picker was last asked to search: by a text, or as the field gets the focus. */
export function useSearchedText({
  searchedText,
  onInputChange,
  onFocus,
}: MultipleAutoCompleteProps): Required<Pick<MultipleAutoCompleteProps, 'searchedText' | 'onInputChange' | 'onFocus'>> {
  const [noted, note] = useState('')
  return {
    searchedText: searchedText ?? noted,
    onInputChange(event, text, reason) {
      note(text)
      onInputChange?.(event, text, reason)
    },
    onFocus(event) {
      note(event.target.value.trim())
      onFocus?.(event)
    },
  }
}
