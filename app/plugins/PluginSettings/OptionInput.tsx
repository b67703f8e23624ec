import { Input } from 'kits/form-controls/formControlsIndex'
import type { ReactNode } from 'react'
import { usePluginSettings } from './PluginSettingsContext'

interface OptionInputProps {
  /** The option that holds the text. */
  name: string
  label: ReactNode
}

export function OptionInput({ name, label }: OptionInputProps) {
  const { options, setOption } = usePluginSettings()!
  return (
    <Input
      label={label}
      value={options[name] ?? ''}
      onChange={({ target }) => setOption({ name, value: target.value })}
    />
  )
}
