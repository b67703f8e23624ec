import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { Icon, type IconDefinition } from 'kits/icons/iconIndex'
import { useText } from 'kits/settings-theme/failureText'
import { type ComponentProps, type MouseEvent, useEffect, useImperativeHandle, useRef } from 'react'
import { Input } from './Input'

export interface ClearableInputProps
  extends Omit<ComponentProps<typeof Input>, 'value' | 'onChange' | 'leftAdornment' | 'rightAdornment'> {
  value?: string | number
  /** Gets the text on every change, and the empty text when the field is cleared. */
  onInputChange?: (text: string) => void
  showAdornment?: boolean
  /** Drawn at the start of the field when `showAdornment` is set. */
  adornment?: IconDefinition | null
  /** Puts the cursor into the field when it becomes true. */
  focusInput?: boolean
}

export function ClearableInput({
  value = '',
  onInputChange,
  showAdornment = false,
  adornment = null,
  disabled = false,
  focusInput = false,
  inputRef,
  ...rest
}: ClearableInputProps) {
  const field = useRef<HTMLInputElement>(null)
  const clear = useText('clear_field', 'Clear')
  useImperativeHandle(inputRef, () => field.current!, [])
  useEffect(() => {
    if (focusInput) field.current?.focus()
  }, [focusInput])

  const handleClear = () => {
    onInputChange?.('')
    if (!field.current) return
    field.current.value = ''
    field.current.focus() // the button goes, and the focus with it
  }
  const focusField = (event: MouseEvent) => {
    event.preventDefault() // the press would take the focus to what lies beneath
    field.current?.focus()
  }
  return (
    <Input
      padded
      {...rest}
      inputRef={field}
      value={value}
      disabled={disabled}
      onChange={(event) => onInputChange?.(event.target.value)}
      leftAdornment={showAdornment && <Icon icon={adornment} onMouseDown={focusField} />}
      rightAdornment={
        value !== '' && !disabled && <Icon icon={faXmark} label={clear} size={2.5} onClick={handleClear} />
      }
    />
  )
}
