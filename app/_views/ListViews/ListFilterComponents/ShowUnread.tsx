/*
 * Switches between all and unread entries; the state stays with the caller, who gets only the new
 * value and not the checkbox's first argument.
 */
import { Checkbox, CheckboxVariant } from 'kits/form-controls/formControlsIndex'
import { Translate } from '~/_translate/Translate'

interface ShowUnreadProps {
  checked: boolean
  onChange: (showUnread: boolean) => void
}

export const ShowUnread = ({ checked, onChange }: ShowUnreadProps) => (
  <Checkbox
    variant={CheckboxVariant.switch}
    label={<Translate id="show_only_unread" />}
    inlineLabel
    flexGrow
    fullWidth={false}
    noBorder
    checked={checked}
    onChange={(_, isOn) => onChange(isOn)}
  />
)
