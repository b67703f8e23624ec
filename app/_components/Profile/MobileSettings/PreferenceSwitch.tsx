import { Checkbox } from 'kits/form-controls/Checkbox'
import type { LocalStorageKey } from 'kits/session-native/LocalStorageKey'
import { useLocalStorage } from 'kits/settings-theme/useLocalStorage'

interface PreferenceSwitchProps {
  preference: LocalStorageKey
  /** Until the member has decided. */
  initial?: 'true' | 'false'
  label: string
  disabled?: boolean
}

/** A preference of this device, which is kept as the text "true" or "false". */
export function PreferenceSwitch({ preference, initial = 'false', label, disabled }: PreferenceSwitchProps) {
  const [value, setValue] = useLocalStorage<string>(preference, initial)
  const isOn = String(value) === 'true' // a bare true in the store reads as a flag
  return (
    <Checkbox
      variant="switch"
      inlineLabel
      padded
      label={label}
      disabled={disabled}
      checked={isOn}
      onChange={() => setValue(isOn ? 'false' : 'true')}
    />
  )
}
