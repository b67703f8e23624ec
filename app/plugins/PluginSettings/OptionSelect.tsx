import { Select, type SelectOption } from 'kits/form-controls/formControlsIndex'
import type { ReactNode } from 'react'
import { usePluginSettings } from './PluginSettingsContext'

interface OptionSelectProps {
  /** The option that holds the choice. */
  name: string
  label: ReactNode
  choices: SelectOption[]
  /** How the option reads while nobody has chosen. */
  whenAbsent?: SelectOption['value']
}

export function OptionSelect({ name, label, choices, whenAbsent = '' }: OptionSelectProps) {
  const { options, setOption } = usePluginSettings()!
  return (
    <Select
      label={label}
      options={choices}
      value={options[name] ?? whenAbsent}
      onChange={({ target }) => setOption({ name, value: target.value })}
    />
  )
}
