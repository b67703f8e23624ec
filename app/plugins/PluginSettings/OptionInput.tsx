import { Input, type InputWrapperProps } from 'kits/form-controls/formControlsIndex'
import type { ReactNode } from 'react'
import { usePluginSettings } from './PluginSettingsContext'

export interface OptionInputProps extends Pick<InputWrapperProps, 'validationError'> {
  /** The option that holds the text. */
  name: string
  label: ReactNode
  /** What counts while nobody has typed. */
  placeholder?: string
  id?: string
}

export function OptionInput({ name, ...field }: OptionInputProps) {
  const { options, setOption } = usePluginSettings()!
  return (
    <Input {...field} value={options[name] ?? ''} onChange={({ target }) => setOption({ name, value: target.value })} />
  )
}
