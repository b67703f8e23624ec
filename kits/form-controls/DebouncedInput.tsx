import { debounce } from 'es-toolkit/function'
import { useLatest } from 'kits/react-tools/useLatest'
import { useOutsideChange } from 'kits/react-tools/useOutsideChange'
import { useState } from 'react'
import { ClearableInput, type ClearableInputProps } from './ClearableInput'

export interface DebouncedInputProps extends Omit<ClearableInputProps, 'onInputChange' | 'value'> {
  /** Another value replaces the text shown. */
  value?: string | number | null
  /** Gets the text once typing has paused. */
  onChange?: (text: string) => void
  /** The pause in ms, as it was when the field was first drawn. */
  delay?: number
}

export function DebouncedInput({ value, onChange, delay = 300, type = 'text', min = 0, ...rest }: DebouncedInputProps) {
  const [text, setText] = useState(String(value ?? ''))
  const latest = useLatest(onChange)
  const noteReport = useOutsideChange(String(value ?? ''), setText)
  const [report] = useState(() =>
    debounce((typed: string) => {
      noteReport(typed)
      latest.current?.(typed)
    }, delay),
  )

  const handleChange = (typed: string) => {
    setText(typed)
    report(typed)
  }
  return <ClearableInput {...rest} type={type} min={min} value={text} onInputChange={handleChange} />
}
