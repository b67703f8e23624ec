import { Checkbox } from 'kits/form-controls/formControlsIndex'
import { CaptionText } from 'kits/form-controls/InputLabel'
import { useOnChange } from 'kits/react-tools/useOnChange'
import { Row, styled, T6, T7 } from 'kits/settings-theme/themeIndex'
import { useId, useState } from 'react'
import { definitionOf } from '~/_components/Post/fieldTypes/fieldDefinitions'
import { useCanChoose } from '~/_components/Post/fieldTypes/useCanChoose'
import { canBeRequired } from '~/_components/Post/PostContext/findMissing'
import { Translate } from '~/_translate/Translate'
import { FormFieldType } from '~/types/FormFieldType'
import { type BuilderField, useShownForm } from '../FormBuilderContext'
import { useFormFieldState } from '../FormBuilderContext/useFormFieldState'

interface FormFieldRequiredProps {
  field: BuilderField
}

interface RequiredCheckboxProps extends FormFieldRequiredProps {
  onToggle?: () => void
}

function RequiredCheckbox({ field: { id, required }, onToggle }: RequiredCheckboxProps) {
  const { setFormField } = useFormFieldState()
  return (
    <Checkbox
      inlineLabel
      noBorder
      label={<Translate id="make_required" defaultText="Make required" />}
      checked={!!required}
      onChange={(_, checked) => {
        setFormField({ fieldId: id, key: 'required', value: checked })
        onToggle?.()
      }}
    />
  )
}

/** Only there to take the tick away. It stays until that is saved: it has the focus, and what is below it would move. */
function NeedlessTick({ field }: FormFieldRequiredProps) {
  const isEdited = useShownForm(({ isEdited }) => isEdited)
  const [isTakenAway, setIsTakenAway] = useState(false)
  useOnChange(isEdited, () => setIsTakenAway((isTakenAway) => isTakenAway && isEdited))
  return (field.required || isTakenAway) && <RequiredCheckbox field={field} onToggle={() => setIsTakenAway(true)} />
}

const Hint = styled(T7)(({ theme }) => ({ color: theme.color.neutral[500] }))

/** Until there is something to choose the tick doesn't count, and says so. */
function RequiredChoice({ field }: FormFieldRequiredProps) {
  const isEmpty = useCanChoose(field) === false
  const hintId = useId()
  return (
    <Row role="group" aria-describedby={isEmpty ? hintId : undefined}>
      <RequiredCheckbox field={field} />
      {isEmpty && (
        <Hint id={hintId}>
          <Translate id="nothing_to_choose" defaultText="Nothing to choose yet" />
        </Hint>
      )}
    </Row>
  )
}

/** Whether a post has to fill the field. It always has a title. */
export function FormFieldRequired({ field }: FormFieldRequiredProps) {
  if (field.type === FormFieldType.title)
    return (
      <T6>
        <CaptionText required>
          <Translate id="required" defaultText="required" />
        </CaptionText>
      </T6>
    )
  if (!canBeRequired(field)) return <NeedlessTick field={field} />
  return definitionOf(field.type)?.choices ? <RequiredChoice field={field} /> : <RequiredCheckbox field={field} />
}
