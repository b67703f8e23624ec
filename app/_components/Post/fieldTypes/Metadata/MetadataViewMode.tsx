import { FieldGroup } from 'kits/form-controls/FieldGroup'
import { Input } from 'kits/form-controls/Input'
import { styled } from 'kits/settings-theme/themeIndex'
import type { FieldComponentProps } from '../FieldComponentProps'
import type { MetadataPair } from './MetadataItem'

// what is read must not be faint
const Value = styled(Input)({ opacity: 1, userSelect: 'text' })

export const MetadataViewMode = ({
  label,
  savedValue,
}: Pick<FieldComponentProps<MetadataPair[]>, 'label' | 'savedValue'>) =>
  savedValue?.length ? (
    <FieldGroup label={label?.post}>
      {savedValue.map(({ id, name, value }: MetadataPair) => (
        <Value key={id} label={name} value={value} disabled />
      ))}
    </FieldGroup>
  ) : null
