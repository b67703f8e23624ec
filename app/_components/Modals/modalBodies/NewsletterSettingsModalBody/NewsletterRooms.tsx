/*
 * Lets the user choose the rooms whose posts go into the newsletter, and keeps the choice in the
 * shared form as whole search results; they become ids only on saving. App admins search among
 * rooms in general, others only among those they own.
 */
import { useStore } from 'kits/react-tools/useStore'
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { SearchEntityType } from '~/types/typesIndex'
import { useNewsletterSettingsContext } from './NewsletterSettingsContext'

/** Who administers no more than rooms can choose among these. */
export function NewsletterRooms() {
  const { form } = useNewsletterSettingsContext()
  const roomAssociated = useStore(form, ({ values }) => values.roomAssociated)
  const { isAppAdmin } = useGetMyUserAdminLevel()
  return (
    <AsyncSearchAutoComplete
      multiple
      type={isAppAdmin ? SearchEntityType.room : SearchEntityType.roomOwnerOf}
      label="Select which room posts to use for newsletter"
      value={roomAssociated}
      onStateChange={(roomAssociated) => form.change(() => ({ roomAssociated }))}
    />
  )
}
