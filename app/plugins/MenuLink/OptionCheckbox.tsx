import { Checkbox } from 'kits/form-controls/formControlsIndex'
import type { MenuLinkOptions } from './MenuLinkOptions'
import { useMenuLink } from './useMenuLink'

type SwitchName = {
  [Name in keyof MenuLinkOptions]-?: NonNullable<MenuLinkOptions[Name]> extends boolean ? Name : never
}[keyof MenuLinkOptions]

interface OptionCheckboxProps {
  name: SwitchName
  label: string
  /** How the option reads while nobody has chosen. */
  whenAbsent?: boolean
}

export function OptionCheckbox({ name, label, whenAbsent = false }: OptionCheckboxProps) {
  const { link, set } = useMenuLink()
  return (
    <Checkbox
      inlineLabel
      fullWidth
      label={label}
      checked={link[name] ?? whenAbsent}
      onChange={(_, checked) => set(name, checked)}
    />
  )
}
