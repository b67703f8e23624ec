import { FieldGroup } from 'kits/form-controls/FieldGroup'
import { Input } from 'kits/form-controls/Input'
import type { FieldComponentProps } from '../FieldComponentProps'
import type { MetadataPair } from './MetadataItem'

export const MetadataViewMode = ({
  label,
  savedValue,
}: Pick<FieldComponentProps<MetadataPair[]>, 'label' | 'savedValue'>) =>
  savedValue?.length ? (
    <FieldGroup label={label?.post}>
      {savedValue.map(({ id, name, value }: MetadataPair) => (
        <Input key={id} label={name} value={value} disabled />
      ))}
    </FieldGroup>
  ) : null
