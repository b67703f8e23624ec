/*
 * Collects owners and members to add to a room, then looks them up and adds them in one action.
 * The choice itself lives with the parent; here it is only replaced, and marked once it has been
 * added. That mark and the choice decide together whether leaving asks first and whether people
 * are packed for the next session. Saving is offered twice, in the floating bar and in the form,
 * and both run the same action.
 */
import { Button } from 'kits/buttons/buttonIndex'
import { useCloseEnclosingModal } from 'kits/editor/modals/modalIndex'
import { takeBack } from 'kits/session-native/luggage'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { Row } from 'kits/settings-theme/themeIndex'
import { SavingToast, useAction, useSnackbar } from 'kits/toasts/toastIndex'
import { type Dispatch, type FormEvent, type SetStateAction, useEffect, useEffectEvent, useState } from 'react'
import { HorizontalLine } from '~/_components/FormElements/HorizontalLine'
import { InviteComponent } from '~/_components/Room/Components'
import { isWithinRoom } from '~/_components/Room/OpenRoom/isWithinRoom'
import { type ChosenPeople, nobody } from '~/_components/Room/OpenRoom/RoomEditorContext'
import { withMembers, withOwners } from '~/_components/Room/RoomHelper/choosePeople'
import { useFindPeople } from '~/_components/Room/RoomHelper/useFindPeople'
import { Translate } from '~/_translate/Translate'
import { SectionInnerContainer } from '~/_views/RoomEditor/SectionInnerContainer'
import { useEditingBar } from '~/_views/RoomEditor/useEditingBar'
import { useAddRoomMembers } from '~/graphql/hooks/rooms/roomsHooksIndex'
import { UnsavedWorkGuard } from '~/navigation/RouteLeavingGuard'

interface EditMembersProps {
  roomId: number | string
  chosenPeople: ChosenPeople
  setChosenPeople: Dispatch<SetStateAction<ChosenPeople>>
  onClose: () => void
}

/**
 * Kept outside the component, so the guard gets the same object at each render.
 */
const title = { id: 'add_members' }

/** By this name those wait who were chosen when a session ended. */
export const parcelOfPeople = (roomId: number | string) => `people for room ${roomId}`

/** Chooses who is to own the room and who is to join it: nobody is both. */
export function EditMembers({ roomId, chosenPeople, setChosenPeople, onClose }: EditMembersProps) {
  const { owners, members, areAdded } = chosenPeople
  // Without the mark `areAdded`: any new choice is built on this, and so counts as not yet added.
  const stillToAdd = { owners, members }
  /** Whoever is typed is chosen once the field is left, as on the way to a button. */
  const [isAnybodyTyped, setIsAnybodyTyped] = useState(false)
  const isAnybodyChosen = isAnybodyTyped || owners.length + members.length > 0
  // A failure is shown in the form itself, which stays open with the people still chosen.
  const { run, running, error, forgetError } = useAction({ failure: 'here', close: onClose })
  // Replaces the whole choice. An old error goes, since it may speak of people who are no longer
  // in it, and the typed text has become part of the choice or was dropped.
  const choose = (people: ChosenPeople) => {
    forgetError()
    setIsAnybodyTyped(false)
    setChosenPeople(people)
  }
  // Input events bubble up from the fields to the section, so one handler serves them both. Blanks
  // alone are nobody: "  " leaves saving disabled, "  Ev" enables it.
  const noteTyping = ({ target }: FormEvent) => {
    forgetError()
    setIsAnybodyTyped(!!(target as HTMLInputElement).value.trim())
  }
  const findPeople = useFindPeople()
  const { enqueueSnackbar } = useSnackbar()
  const { addRoomMembers } = useAddRoomMembers({
    roomId,
    // Compares by identity: a choice that was altered while the request ran is another object, and
    // stays unmarked, so its people aren't taken for added.
    onAdded() {
      enqueueSnackbar(<Translate id="room_members_have_been_added" />)
      // others may be chosen by then
      setChosenPeople((chosen) => (chosen === chosenPeople ? { ...chosen, areAdded: true } : chosen))
    },
  })
  // The lookup comes first and covers everybody; if it fails, the request to add isn't made, so
  // nobody joins alone.
  const save = () => run(async () => addRoomMembers(await findPeople(chosenPeople)))
  // Cancelling in the floating bar empties the choice, whereas the cancel button in the form only
  // closes it and keeps the people.
  const drop = () => {
    setChosenPeople(nobody)
    onClose()
  }
  useEditingBar({ onCancel: drop, onSave: save, isSavable: isAnybodyChosen, isSaving: running, isSent: running })

  const parcel = parcelOfPeople(roomId)
  // An effect event sees the current parcel name and setter without making the effect depend on
  // them. With nothing left over, the present choice stands.
  const takeUp = useEffectEvent(() => {
    const left = takeBack<ChosenPeople>(parcel)
    if (left) setChosenPeople(left)
  })
  // Once, on opening: taking up again later would overwrite what has been chosen in the meantime.
  useEffect(() => takeUp(), [])

  // Decides how strict the guard is. On a page, moves within the room pass without a question; in
  // a modal each move asks, as long as there are people who haven't been added.
  const isInModal = !!useCloseEnclosingModal() // which closes with any move
  return (
    <>
      <SectionInnerContainer labelId="add_members" onInput={noteTyping}>
        <UnsavedWorkGuard
          title={title}
          when={(next) => isAnybodyChosen && !areAdded && (isInModal || !next || !isWithinRoom(roomId, next.pathname))}
          pack={() => (isAnybodyChosen && !areAdded ? { name: parcel, content: stillToAdd } : undefined)}
        />
        <InviteComponent
          autoFocus
          owners={owners}
          onOwnersChange={(owners) => choose(withOwners(stillToAdd, owners))}
          members={members}
          onMembersChange={(members) => choose(withMembers(stillToAdd, members))}
        />
        {error && <ErrorMessageBox>{error}</ErrorMessageBox>}
        <Row justify="space-between">
          <Button tertiary width="fit-content" text={<Translate id="cancel" />} onClick={onClose} />
          <Button
            width="fit-content"
            text={<Translate id="save_changes" />}
            disabled={!isAnybodyChosen}
            loading={running}
            onClick={save}
          />
        </Row>
        {running && <SavingToast message={<Translate id="updating_new_members" />} />}
      </SectionInnerContainer>
      <HorizontalLine />
    </>
  )
}
