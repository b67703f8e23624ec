import { Checkbox } from 'kits/form-controls/formControlsIndex'
import { CaptionText } from 'kits/form-controls/InputLabel'
import { useOnChange } from 'kits/react-tools/useOnChange'
import { styled, T6, T7 } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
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

const Caption = styled('span')({
  display: 'flex',
  alignItems: 'center',
  gap: '0.5rem',
  '& > :first-of-type': { flex: 'none' },
})
/** On a narrow screen it takes two lines, and no more height than the caption: what is below stays where it is. */
const Hint = styled(T7)(({ theme }) => ({ margin: '-0.375rem 0', color: theme.color.neutral[500] }))

interface RequiredCheckboxProps extends FormFieldRequiredProps {
  isEmpty?: boolean
  onToggle?: () => void
}

function RequiredCheckbox({ field: { id, required }, isEmpty, onToggle }: RequiredCheckboxProps) {
  const { setFormField } = useFormFieldState()
  return (
    <Checkbox
      inlineLabel
      noBorder
      label={
        <Caption>
          <span>
            <Translate id="make_required" defaultText="Make required" />
          </span>
          {isEmpty && (
            <Hint as="span">
              <Translate id="nothing_to_choose" defaultText="Nothing to choose yet" />
            </Hint>
          )}
        </Caption>
      }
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

/** Until there is something to choose the tick doesn't count, and says so. */
function RequiredChoice({ field }: FormFieldRequiredProps) {
  return <RequiredCheckbox field={field} isEmpty={useCanChoose(field) === false} />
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
