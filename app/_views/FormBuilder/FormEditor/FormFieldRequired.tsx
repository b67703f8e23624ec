import { Checkbox } from 'kits/form-controls/formControlsIndex'
import { CaptionText } from 'kits/form-controls/InputLabel'
import { T6 } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import { FormFieldType } from '~/types/FormFieldType'
import type { BuilderField } from '../FormBuilderContext'
import { useFormFieldState } from '../FormBuilderContext/useFormFieldState'

/** Whether a post has to fill the field. It always has a title. */
export function FormFieldRequired({ field: { id, type, required } }: { field: BuilderField }) {
  const { setFormField } = useFormFieldState()
  if (type === FormFieldType.title)
    return (
      <T6>
        <CaptionText required>
          <Translate id="required" defaultText="required" />
        </CaptionText>
      </T6>
    )
  return (
    <Checkbox
      inlineLabel
      noBorder
      label={<Translate id="make_required" defaultText="Make required" />}
      checked={!!required}
      onChange={(_, checked) => setFormField({ fieldId: id, key: 'required', value: checked })}
    />
  )
}
