import { Checkbox, Input } from 'kits/form-controls/formControlsIndex'
import { Column } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import type { FieldFaceProps } from '../FieldComponentProps'
import { useFieldValue } from '../useFieldValue'
import type { ViewerInputOptions, ViewerInputValue } from './ViewerInputOptions'

/** No number is no limit. */
function readCapacity(text: string) {
  const number = Number.parseInt(text, 10)
  return Number.isNaN(number) ? '' : number
}

/** What the author says of the answers: how many, and whether somebody approves them. */
export function ViewerInputAddEditMode({ options, required, padded, ...props }: FieldFaceProps<ViewerInputValue>) {
  const { max_response_label, require_approval, require_approval_label }: ViewerInputOptions = options ?? {}
  const [value, change] = useFieldValue(props)
  const capacity = value?.max_responses ?? ''
  /** Until the field is left: "3." is on its way to something. */
  const [typed, setTyped] = useState<string>()
  const shown = typed !== undefined && readCapacity(typed) === capacity ? typed : String(capacity)
  return (
    <Column gap={1}>
      {max_response_label && (
        <Input
          type="number"
          min={1}
          label={max_response_label}
          required={!!required}
          padded={padded}
          value={shown}
          onChange={({ target }) => {
            setTyped(target.value)
            change({ ...value, max_responses: readCapacity(target.value) })
          }}
          onBlur={() => setTyped(undefined)}
          onWheel={({ currentTarget }) => currentTarget.blur()} // it would change the number of who only scrolls
        />
      )}
      {require_approval && (
        <Checkbox
          inlineLabel
          label={require_approval_label}
          padded={padded}
          checked={!!value?.require_approval}
          onChange={(_, isTicked) => change({ ...value, require_approval: isTicked })}
        />
      )}
    </Column>
  )
}
