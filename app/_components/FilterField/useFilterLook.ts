import { faMagnifyingGlass } from '@fortawesome/free-solid-svg-icons/faMagnifyingGlass'
import type { ClearableInputProps } from 'kits/form-controls/formControlsIndex'
import { useTranslate } from '~/_translate/useTranslate'

/** What all filter boxes have in common. A phrase may tell more exactly what they find. */
export function useFilterLook(labelId = 'filter'): ClearableInputProps {
  const label = useTranslate({ id: labelId })
  return {
    placeholder: label,
    'aria-label': label,
    enterKeyHint: 'search',
    showAdornment: true,
    adornment: faMagnifyingGlass,
    padded: false,
  }
}
