/*
 * Sets how the values of a data set are sorted: whether by value, whether as numbers, and in which
 * direction. Each control writes its own key of the field's options, and the number tick shows
 * only while ordering by value is on.
 */
import { InputLabel, Select } from 'kits/form-controls/formControlsIndex'
import { Column } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import type { OptionsSettingsProps } from '../OptionsSettingsProps'
import { SettingCheckbox } from '../SettingCheckbox'
import { useSetOption } from '../useSetOption'

/**
 * These values are stored as they stand in the order option; a field without one shows 'asc'.
 */
const orderOptions = [
  { label: <Translate id="ascending" defaultText="Ascending" />, value: 'asc' },
  { label: <Translate id="descending" defaultText="Descending" />, value: 'desc' },
]

export function DataSetOrderSettings({ options = {}, fieldId }: OptionsSettingsProps) {
  // Unticking the order by value writes that key alone, so orderAsNumber isn't reset here and its
  // tick is merely hidden.
  const set = useSetOption(fieldId)
  // Needed as a string because it names the group for screen readers as well as being the visible
  // heading.
  const caption = useTranslate({ id: 'order_settings' })
  return (
    <Column role="group" aria-label={caption}>
      <InputLabel tooltipInfo={<Translate id="order_settings_tooltip" />}>{caption}</InputLabel>
      <SettingCheckbox
        id="order_value"
        isTicked={!!options.orderByValue}
        onChange={(isTicked) => set('orderByValue', isTicked)}
      />
      {!!options.orderByValue && (
        <SettingCheckbox
          id="order_number"
          isTicked={!!options.orderAsNumber}
          onChange={(isTicked) => set('orderAsNumber', isTicked)}
        />
      )}
      <Select
        label={<Translate id="order_direction" />}
        options={orderOptions}
        value={options.order ?? 'asc'}
        onChange={({ target }) => set('order', target.value)}
      />
    </Column>
  )
}
