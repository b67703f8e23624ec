/*
 * Lets the author choose whom a post notifies: a room admin gets three radio options, others only
 * the switch for silence. The selection is read from and written to the section's context, so this
 * has to be rendered below its provider.
 */
import { CheckboxVariant } from 'kits/form-controls/formControlsIndex'
import { Radio } from '~/_components/Radio/radioIndex'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { useIsRoomAdmin } from '~/graphql/hooks/rooms/roomsHooksIndex'
import { NotificationType } from '../PostContext/types'
import { DoNotNotify } from './DoNotNotify'
import { useNotificationsSectionContext } from './NotificationsSectionContext'

/**
 * Built once at module level, so the list and its label elements stay the same objects across
 * renders.
 */
const options = [
  { value: NotificationType.notifySubscribedToRoom, label: <Translate id="notify_normally" /> },
  { value: NotificationType.notifyRoom, label: <Translate id="notify_all_label" /> },
  { value: NotificationType.doNotNotify, label: <Translate id="silence_notify_label" /> },
]

/** Only those who own the room may tell all its members. */
export function NotifyOptions({ roomId }: { roomId?: number }) {
  const { selectedOption, onNotifyOption } = useNotificationsSectionContext()!
  const title = useTranslate({ id: 'notifications' })
  // Calling the hook inside the condition is fine, as no return comes before it and it runs on
  // each render.
  if (useIsRoomAdmin({ roomId }))
    return (
      <Radio
        aria-label={title}
        options={options}
        value={selectedOption}
        onChange={(_, option) => onNotifyOption(option as NotificationType)}
      />
    )
  return (
    <ShowHideWrapper id="radio-option-doNotNotify" variant="inner">
      <DoNotNotify variant={CheckboxVariant.check} />
    </ShowHideWrapper>
  )
}
