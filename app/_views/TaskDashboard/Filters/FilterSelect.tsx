import { Select } from 'kits/form-controls/formControlsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'

const Place = styled('div')({ flex: '1 1 9rem', minWidth: 0 })

interface FilterSelectProps<Value extends string> {
  labelId: string
  options: { label: string; value: Value }[]
  value: Value
  onChange: (value: Value) => void
}

export const FilterSelect = <Value extends string>({ labelId, onChange, ...select }: FilterSelectProps<Value>) => (
  <Place>
    <Select {...select} label={<Translate id={labelId} />} onChange={({ target }) => onChange(target.value as Value)} />
  </Place>
)
