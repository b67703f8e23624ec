import { faMagnifyingGlass } from '@fortawesome/free-solid-svg-icons/faMagnifyingGlass'
import { DebouncedInput, type DebouncedInputProps } from 'kits/form-controls/formControlsIndex'
import { useTranslate } from '~/_translate/useTranslate'

/** The filter box of lists that follow it once typing has paused. */
export function DebouncedFilter(props: Pick<DebouncedInputProps, 'value' | 'onChange'>) {
  const label = useTranslate({ id: 'filter' })
  return (
    <DebouncedInput
      {...props}
      placeholder={label}
      aria-label={label}
      enterKeyHint="search"
      showAdornment
      padded={false}
      adornment={faMagnifyingGlass}
    />
  )
}
