/*
 * Shows the section's chosen option as a single checkbox and keeps no state of its own.
 */
import { Checkbox, CheckboxVariant } from 'kits/form-controls/formControlsIndex'
import { Translate } from '~/_translate/Translate'
import { NotificationType } from '../PostContext/types'
import { useNotificationsSectionContext } from './NotificationsSectionContext'

/** Lets the member publish without telling anybody. */
export function DoNotNotify({ variant = CheckboxVariant.switch }: { variant?: CheckboxVariant }) {
  // Has to stand within the section's provider. Unticking always chooses `notifySubscribedToRoom`,
  // whatever was selected before silence.
  const { selectedOption, onNotifyOption } = useNotificationsSectionContext()!
  const { doNotNotify, notifySubscribedToRoom } = NotificationType
  return (
    <Checkbox
      inlineLabel
      noBorder
      variant={variant}
      label={<Translate id="silence_notify_label" />}
      checked={selectedOption === doNotNotify}
      onChange={(_, isSilent) => onNotifyOption(isSilent ? doNotNotify : notifySubscribedToRoom)}
    />
  )
}
