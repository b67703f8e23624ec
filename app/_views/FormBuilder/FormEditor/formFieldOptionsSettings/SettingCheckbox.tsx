/*
 * Draws one yes-or-no setting as a labelled checkbox. The tick lives with the caller, which gets
 * the new state and must pass it back as `isTicked`.
 */
import { Checkbox } from 'kits/form-controls/formControlsIndex'
import { Translate } from '~/_translate/Translate'

interface SettingCheckboxProps {
  /** The phrase beside it. */
  id: string
  isTicked: boolean
  onChange: (isTicked: boolean) => void
}

export const SettingCheckbox = ({ id, isTicked, onChange }: SettingCheckboxProps) => (
  <Checkbox
    inlineLabel
    noBorder
    label={<Translate id={id} />}
    checked={isTicked}
    onChange={(_, isTickedNow) => onChange(isTickedNow)}
  />
)
