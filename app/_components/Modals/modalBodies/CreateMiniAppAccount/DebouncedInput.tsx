import { Input, PasswordInput } from 'kits/form-controls/formControlsIndex'
import { useDebounce } from 'kits/react-tools/useDebounce'
import { useState } from 'react'
import { Translate } from '~/_translate/Translate'
import { useMiniAppAccountsContext } from './CreateMiniAppContextProvider'

interface DebouncedInputProps {
  valueKey: 'accountName' | 'awsAccessKey' | 'awsSecretKey'
  /** A phrase. */
  label: string
  disabled?: boolean
  autoFocus?: boolean
  isSecret?: boolean
}

/** A text of the new account. The dialog hears of it once typing pauses, and at the latest when the field is left. */
export function DebouncedInput({ valueKey, label, isSecret = false, ...field }: DebouncedInputProps) {
  const { state, onSetState } = useMiniAppAccountsContext()
  const [text, setText] = useState(state[valueKey] ?? '')
  const report = useDebounce((typed: string) => onSetState((before) => ({ ...before, [valueKey]: typed })), 300)
  const Field = isSecret ? PasswordInput : Input
  return (
    <Field
      {...field}
      label={<Translate id={label} />}
      value={text}
      lpIgnore="true"
      onChange={({ target }) => {
        setText(target.value)
        report(target.value)
      }}
      onBlur={() => report.flush()}
    />
  )
}
