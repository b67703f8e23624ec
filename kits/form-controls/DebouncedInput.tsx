import { useDebounce } from 'kits/react-tools/useDebounce'
import { useOutsideChange } from 'kits/react-tools/useOutsideChange'
import { useState } from 'react'
import { ClearableInput, type ClearableInputProps } from './ClearableInput'

export interface DebouncedInputProps extends Omit<ClearableInputProps, 'onInputChange' | 'value'> {
  /** Another value replaces the text shown. */
  value?: string | number | null
  /** Gets the text once typing has paused, and at the latest when the field is left. */
  onChange?: (text: string) => void
  /** The pause in ms, as it was when the field was first drawn. */
  delay?: number
}

export function DebouncedInput({
  value,
  onChange,
  delay = 300,
  type = 'text',
  min = 0,
  onBlur,
  ...rest
}: DebouncedInputProps) {
  const [text, setText] = useState(String(value ?? ''))
  const noteReport = useOutsideChange(String(value ?? ''), (given) => {
    report.cancel() // or the text that is no longer there would replace the new one
    setText(given)
  })
  const report = useDebounce((typed: string) => {
    noteReport(typed)
    onChange?.(typed)
  }, delay)

  const handleChange = (typed: string) => {
    setText(typed)
    report(typed)
  }
  return (
    <ClearableInput
      {...rest}
      type={type}
      min={min}
      value={text}
      onInputChange={handleChange}
      onBlur={(event) => {
        report.flush()
        onBlur?.(event)
      }}
    />
  )
}
