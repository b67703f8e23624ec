import { Input } from 'kits/form-controls/formControlsIndex'
import type { ReactNode } from 'react'
import { usePluginSettings } from './PluginSettingsContext'

interface OptionInputProps {
  /** The option that holds the text. */
  name: string
  label: ReactNode
  /** What counts while nobody has typed. */
  placeholder?: string
}

export function OptionInput({ name, label, placeholder }: OptionInputProps) {
  const { options, setOption } = usePluginSettings()!
  return (
    <Input
      label={label}
      placeholder={placeholder}
      value={options[name] ?? ''}
      onChange={({ target }) => setOption({ name, value: target.value })}
    />
  )
}
