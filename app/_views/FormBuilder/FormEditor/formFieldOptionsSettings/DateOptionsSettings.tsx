/*
 * Shows one tick that bars past dates, stored as 1 or 0 rather than as a boolean, with an absent
 * option read as unticked.
 */
import type { OptionsSettingsProps } from './OptionsSettingsProps'
import { SettingCheckbox } from './SettingCheckbox'
import { useSetOption } from './useSetOption'

export function DateOptionsSettings({ options = {}, fieldId }: OptionsSettingsProps) {
  const set = useSetOption(fieldId)
  return (
    <SettingCheckbox
      id="prevent_past_date_select"
      isTicked={!!options.preventPastDateSelect}
      onChange={(isTicked) => set('preventPastDateSelect', isTicked ? 1 : 0)}
    />
  )
}
