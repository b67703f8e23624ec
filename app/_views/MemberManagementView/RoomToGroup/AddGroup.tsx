/*
 * Collects groups in a picker and links them all to the room with one request, as owners or as
 * members. The button shows only while something is chosen. After a success the choice is emptied
 * and the focus passed on; after a failure everything stays for another try.
 */
import { Button } from 'kits/buttons/buttonIndex'
import { FieldGroup } from 'kits/form-controls/formControlsIndex'
import { useAction, useSavedToast } from 'kits/toasts/toastIndex'
import { useState } from 'react'
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { RoomOwnershipToggle } from '~/_components/Group/RoomOwnershipToggle'
import { useEmptyPicker } from '~/_components/Group/useEmptyPicker'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { Translate } from '~/_translate/Translate'
import { useAddRoomToGroups } from '~/graphql/hooks/rooms/mutations/useAddRoomToGroups'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { SearchEntityType } from '~/types/typesIndex'

/** Links groups to a room. */
export function AddGroup({ roomId }: { roomId: number }) {
  const [chosen, setChosen] = useState<SearchEntity[]>([])
  // The key goes to the picker, so a changed key mounts a fresh one. It takes the focus by itself
  // only above 0, not when the room has just been opened.
  const { key, button, passFocus } = useEmptyPicker()
  // One setting for all groups of a request. It is not reset after linking, so the next groups are
  // linked in the same way until the toggle is changed.
  const [roomOwners, setRoomOwners] = useState(false)
  const { addRoomToGroups } = useAddRoomToGroups({ roomId })
  const { run, running } = useAction({ failure: 'toast' })
  const { tellSaved } = useSavedToast()

  const link = () =>
    run(async () => {
      // A rejection leaves the function here: the toast of useAction tells of it, and neither the
      // choice nor the focus is touched.
      await addRoomToGroups({ groupIds: chosen.map(({ typeSpecificProps }) => typeSpecificProps.id), roomOwners })
      tellSaved(<Translate id="group_changes_message" />)
      setChosen([])
      passFocus()
    })
  return (
    <FieldGroup padded label={<Translate id="add_group_to_room" />}>
      {/* not left to the buttons' lock, which would keep the focus from the next picker */}
      <div inert={running}>
        <RoomOwnershipToggle label={<Translate id="toggle_group_room_access" />} onChange={setRoomOwners} />
        <AsyncSearchAutoComplete
          key={key}
          autoFocus={key > 0}
          padded
          multiple
          label={<Translate id="groups" />}
          type={SearchEntityType.group}
          value={chosen}
          onStateChange={setChosen}
        />
      </div>
      {chosen.length > 0 && (
        <ModalButtons>
          <Button
            ref={button}
            width="fit-content"
            text={<Translate id="link_room_to_group" />}
            loading={running}
            onClick={link}
          />
        </ModalButtons>
      )}
    </FieldGroup>
  )
}
