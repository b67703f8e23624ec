import { Checkbox, Input } from 'kits/form-controls/formControlsIndex'
import type { MenuLinkOptions } from './MenuLinkOptions'
import { useMenuLink } from './useMenuLink'

type NamesOf<Value> = {
  [Name in keyof MenuLinkOptions]-?: Value extends NonNullable<MenuLinkOptions[Name]> ? Name : never
}[keyof MenuLinkOptions]

interface OptionCheckboxProps {
  name: NamesOf<boolean>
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

export function OptionInput({ name, label }: { name: NamesOf<string>; label: string }) {
  const { link, set } = useMenuLink()
  return <Input label={label} value={link[name] ?? ''} onChange={({ target }) => set(name, target.value)} />
}
