/*
 * Sets a text field's default value and whether it is shown as US dollars. The dollar format is a
 * pair of options that are written and removed together, and its tick is read back from them. The
 * tick for the default is local state, because ticking it stores nothing until a value is picked.
 */
import { Select } from 'kits/form-controls/formControlsIndex'
import { Column } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { Translate } from '~/_translate/Translate'
import { useFormFieldSettingsState } from '~/_views/FormBuilder/FormBuilderContext/useFormFieldSettingsState'
import type { OptionsSettingsProps } from './OptionsSettingsProps'
import { SettingCheckbox } from './SettingCheckbox'
import { useSetOption } from './useSetOption'

/**
 * The second is stored as this literal text, not as the id of a post.
 */
const defaultValueOptions = [
  { label: <Translate id="no_default_value" defaultText="No default value" />, value: '' },
  { label: <Translate id="post_id_value" defaultText="Post ID" />, value: ':post_id' },
]
/**
 * The tick shows only when both match, so 'commaNumber' with another prefix counts as unticked.
 * Unticking deletes both keys whatever they hold.
 */
const dollars = { filter: 'commaNumber', prefix: '$' }

export function InputOptionsSettings({ options = {}, fieldId }: OptionsSettingsProps) {
  const { setFormFieldMultipleSettings, deleteFormFieldSettings } = useFormFieldSettingsState()
  const set = useSetOption(fieldId)
  // Read from the options only at first render; afterwards it follows the tick. Picking 'No
  // default value' therefore leaves the select open.
  const [hasDefault, setHasDefault] = useState(!!options.default_value)
  return (
    <Column>
      <SettingCheckbox
        id="has_default_value"
        isTicked={hasDefault}
        onChange={(isTicked) => {
          setHasDefault(isTicked)
          // Only unticking writes here, so no default stays behind once the select is hidden.
          if (!isTicked) set('default_value', null)
        }}
      />
      {hasDefault && (
        <Select
          label={<Translate id="default_value" />}
          options={defaultValueOptions}
          value={options.default_value ?? ''}
          onChange={({ target }) => set('default_value', target.value)}
        />
      )}
      <SettingCheckbox
        id="format_as_us_dollars"
        isTicked={options.filter === dollars.filter && options.prefix === dollars.prefix}
        onChange={(isTicked) =>
          isTicked
            ? setFormFieldMultipleSettings({ fieldId, additionalOptions: dollars })
            : deleteFormFieldSettings({ fieldId, keysToDelete: Object.keys(dollars) })
        }
      />
    </Column>
  )
}
