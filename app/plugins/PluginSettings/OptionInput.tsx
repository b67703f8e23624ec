import { Input } from 'kits/form-controls/formControlsIndex'
import type { ReactNode } from 'react'
import { usePluginSettings } from './PluginSettingsContext'

interface OptionInputProps {
  /** The option that holds the text. */
  name: string
  label: ReactNode
  /** How the option reads while nobody has typed. */
  whenAbsent?: string
}

export function OptionInput({ name, label, whenAbsent = '' }: OptionInputProps) {
  const { options, setOption } = usePluginSettings()!
  return (
    <Input
      label={label}
      value={options[name] ?? whenAbsent}
      onChange={({ target }) => setOption({ name, value: target.value })}
    />
  )
}
