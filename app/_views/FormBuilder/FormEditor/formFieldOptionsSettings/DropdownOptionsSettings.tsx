/*
 * Sets a drop-down's blank option, default value and inline editing. The ticks for the first and
 * last are stored as 1 or 0, while the default is stored as the chosen value itself. The choices
 * for the default come from the field's values and options through a hook.
 */
import { Select } from 'kits/form-controls/formControlsIndex'
import { Column } from 'kits/settings-theme/themeIndex'
import { useDropdownChoices } from '~/_components/Post/fieldTypes/Dropdown/useDropdownChoices'
import { Translate } from '~/_translate/Translate'
import type { OptionsSettingsProps } from './OptionsSettingsProps'
import { SettingCheckbox } from './SettingCheckbox'
import { useSetOption } from './useSetOption'

export function DropdownOptionsSettings({ options = {}, fieldId, values }: OptionsSettingsProps) {
  const set = useSetOption(fieldId)
  const choices = useDropdownChoices({ values: values as string[], options })
  // Null and undefined mean no default; an empty text means that one is wanted but not yet chosen,
  // so the tests below compare with null and not for truth. It is matched as text: a stored 3
  // finds the choice '3', and a default that is no longer among the choices shows as none.
  const defaultValue = options.default_value
  return (
    <Column>
      <SettingCheckbox
        id="blank_option"
        isTicked={!!options.blankOption}
        onChange={(isTicked) => set('blankOption', isTicked ? 1 : 0)}
      />
      <SettingCheckbox
        id="has_default_value"
        isTicked={defaultValue != null}
        onChange={(isTicked) => set('default_value', isTicked ? '' : undefined)}
      />
      {defaultValue != null && (
        <Select
          label={<Translate id="default_value" />}
          options={choices}
          value={choices.find(({ value }) => value === `${defaultValue}`)?.value ?? ''}
          onChange={({ target }) => set('default_value', target.value)}
        />
      )}
      <SettingCheckbox
        id="allow_inline_editing_blocks"
        isTicked={!!options.allowInlineEditingBlocks}
        onChange={(isTicked) => set('allowInlineEditingBlocks', isTicked ? 1 : 0)}
      />
    </Column>
  )
}
