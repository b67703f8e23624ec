/*
 * Shows room admins either a button or, once it is pressed, the form for adding people. Which of
 * the two is drawn depends on the view that the parent holds, as it also holds the people chosen
 * so far; closing the form therefore loses neither. The form opens by itself when chosen people
 * were left over from an ended session.
 */
import { faUserPlus } from '@fortawesome/free-solid-svg-icons/faUserPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { type Dispatch, type SetStateAction, useState } from 'react'
import { useReopening } from '~/_components/RecordForm/useReopening'
import { type ChosenPeople, ViewTypes } from '~/_components/Room/OpenRoom/RoomEditorContext'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { Translate } from '~/_translate/Translate'
import { EditMembers, parcelOfPeople } from './EditMembers'

export interface AddViewRoomMembersProps {
  roomId: number | string
  /** Others see nothing of it. */
  isAdmin: boolean
  currentView: ViewTypes
  setCurrentView: (view: ViewTypes) => void
  /** They outlast the edit: who adds people once more finds them again. */
  chosenPeople: ChosenPeople
  setChosenPeople: Dispatch<SetStateAction<ChosenPeople>>
}

/** Lets those who manage a room bring in owners and members. */
export function AddViewRoomMembers({ isAdmin, currentView, setCurrentView, ...people }: AddViewRoomMembersProps) {
  // False at first, so the button doesn't grab the focus when it is drawn initially, but only when
  // it comes back after the form.
  const [hasClosed, setHasClosed] = useState(false)
  // Has to stay above the early return, as hooks must run in the same order at each render; that
  // is why the admin check is passed in.
  useReopening(
    () => parcelOfPeople(people.roomId),
    isAdmin,
    () => setCurrentView(ViewTypes.editMembers),
  )
  if (!isAdmin) return null
  const close = () => {
    setCurrentView(ViewTypes.view)
    setHasClosed(true)
  }
  return (
    <ShowHideWrapper id="edit-room-button">
      {currentView === ViewTypes.editMembers ? (
        <EditMembers {...people} onClose={close} />
      ) : (
        <Button
          autoFocus={hasClosed} // where the member came from
          tertiary
          withBorder
          padded
          text={<Translate id="add_members" />}
          rightIcon={faUserPlus}
          onClick={() => setCurrentView(ViewTypes.editMembers)}
        />
      )}
    </ShowHideWrapper>
  )
}
