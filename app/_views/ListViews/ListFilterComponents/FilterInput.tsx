/*
 * A text input with a magnifying glass that gives its caller the text instead of the event. It
 * reports without any delay of its own, so costly work belongs behind a debounced input.
 */
import { faMagnifyingGlass } from '@fortawesome/free-solid-svg-icons/faMagnifyingGlass'
import { Input } from 'kits/form-controls/formControlsIndex'
import { Icon } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import type { ComponentProps } from 'react'
import { useTranslate } from '~/_translate/useTranslate'

const Glass = styled(Icon)(({ theme }) => ({ color: theme.color.neutral[500] }))

interface FilterInputProps extends Omit<ComponentProps<typeof Input>, 'onChange' | 'leftAdornment'> {
  /** Gets the whole text at every change. */
  onChange?: (text: string) => void
  hideAdornment?: boolean
}

export function FilterInput({ onChange, hideAdornment = false, ...input }: FilterInputProps) {
  const label = useTranslate({ id: 'filter' })
  // What stands before the spread is a default that callers may replace, such as the placeholder.
  // What stands after it is fixed, which is why the props leave out `leftAdornment` and retype
  // `onChange`.
  return (
    <Input
      enterKeyHint="search"
      aria-label={label}
      placeholder={label}
      {...input}
      leftAdornment={!hideAdornment && <Glass icon={faMagnifyingGlass} />}
      onChange={({ target }) => onChange?.(target.value)}
    />
  )
}
