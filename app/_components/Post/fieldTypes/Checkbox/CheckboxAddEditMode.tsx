/*
 * Edits a checkbox field, whose value and setter come from useFieldValue. Its label is rendered as
 * message HTML within the caption.
 */
import { Checkbox } from 'kits/form-controls/formControlsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { MessageHTMLContent } from '~/_components/HTMLContent/MessageHTMLContent'
import type { FieldFaceProps } from '../FieldComponentProps'
import { useFieldValue } from '../useFieldValue'

/** The mark of a required field follows its last word. */
const Caption = styled('span')({ '& :is(div, p)': { display: 'inline' } })

export function CheckboxAddEditMode({ label, required, padded, ...props }: FieldFaceProps<boolean>) {
  // An unset value is drawn as an empty box, just like false, and drawing it writes nothing.
  // Readers do see a difference: unset shows no field, false shows "No".
  const [isTicked, change] = useFieldValue(props)
  return (
    <Checkbox
      inlineLabel
      label={
        label?.input && (
          <Caption>
            <MessageHTMLContent textContent={label.input} />
          </Caption>
        )
      }
      required={!!required}
      padded={padded}
      checked={!!isTicked}
      onChange={(_, next) => change(next)}
    />
  )
}
