import { Checkbox } from 'kits/form-controls/formControlsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { MessageHTMLContent } from '~/_components/HTMLContent/MessageHTMLContent'
import type { FieldFaceProps } from '../FieldComponentProps'
import { useFieldValue } from '../useFieldValue'

/** The mark of a required field stands beside it. */
const Caption = styled('span')({ display: 'inline-block', verticalAlign: 'top', maxWidth: 'calc(100% - 1rem)' })

export function CheckboxAddEditMode({ label, required, padded, ...props }: FieldFaceProps<boolean>) {
  const [isTicked, change] = useFieldValue(props)
  return (
    <Checkbox
      inlineLabel
      label={
        <Caption>
          <MessageHTMLContent textContent={label?.input ?? ''} />
        </Caption>
      }
      required={!!required}
      padded={padded}
      checked={!!isTicked}
      onChange={(_, next) => change(next)}
    />
  )
}
