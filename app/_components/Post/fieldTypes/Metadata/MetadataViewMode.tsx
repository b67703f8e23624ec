import { FieldGroup } from 'kits/form-controls/FieldGroup'
import { Input } from 'kits/form-controls/Input'
import { styled } from 'kits/settings-theme/themeIndex'
import type { FieldComponentProps } from '../FieldComponentProps'
import { isFilled, type MetadataPair } from './MetadataPair'

// what is read must not be faint
const Value = styled(Input)({ opacity: 1, userSelect: 'text' })

export const MetadataViewMode = ({
  label,
  savedValue,
}: Pick<FieldComponentProps<MetadataPair[]>, 'label' | 'savedValue'>) => {
  const pairs: MetadataPair[] = savedValue?.filter(isFilled) ?? []
  return pairs.length ? (
    <FieldGroup label={label?.post}>
      {pairs.map(({ id, name, value }) => (
        <Value key={id} label={name} value={value} disabled />
      ))}
    </FieldGroup>
  ) : null
}
