import { Checkbox } from 'kits/form-controls/formControlsIndex'
import type { ReactNode } from 'react'
import { usePluginSettings } from './PluginSettingsContext'

interface OptionCheckboxProps {
  /** The option that is on or off. */
  name: string
  label: ReactNode
  /** How the option reads while nobody has chosen. */
  whenAbsent?: boolean
}

export function OptionCheckbox({ name, label, whenAbsent = false }: OptionCheckboxProps) {
  const { options, setOption } = usePluginSettings()!
  return (
    <Checkbox
      inlineLabel
      label={label}
      checked={!!(options[name] ?? whenAbsent)}
      onChange={(_, value) => setOption({ name, value })}
    />
  )
}
