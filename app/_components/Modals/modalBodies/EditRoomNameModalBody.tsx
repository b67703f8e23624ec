import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Input } from 'kits/form-controls/formControlsIndex'
import { useFailureToast } from 'kits/toasts/toastIndex'
import type { SubmitEvent } from 'react'
import { BodyColumn } from '~/_components/Modals/BodyColumn'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { useTranslate } from '~/_translate/useTranslate'
import { useEditRoomName } from '~/graphql/hooks/rooms/mutations/useEditRoomName'
import { useRoom } from '~/graphql/hooks/rooms/query/useRoom'

interface EditRoomNameModalBodyProps extends ModalBodyProps {
  roomId: number
}

/** Gives a chat another name. */
export default function EditRoomNameModalBody({ roomId, closeModal }: EditRoomNameModalBodyProps) {
  const { data: room } = useRoom({ roomId })
  const { editRoomName, loading } = useEditRoomName({ roomId })
  const { tellFailure, takeBackFailure } = useFailureToast('room-not-renamed')
  const label = useTranslate({ id: 'chat_name' })

  const rename = async (event: SubmitEvent<HTMLFormElement>) => {
    event.preventDefault()
    if (loading) return
    takeBackFailure()
    try {
      await editRoomName(new FormData(event.currentTarget).get('roomName') as string)
      closeModal()
    } catch (failure) {
      tellFailure(failure)
    }
  }
  if (!room.id) return null
  return (
    <form onSubmit={rename}>
      <BodyColumn>
        <Input autoFocus name="roomName" aria-label={label} enterKeyHint="done" defaultValue={room.name ?? ''} />
        <ModalButtons>
          <Button width="fit-content" text="Submit" loading={loading} />
        </ModalButtons>
      </BodyColumn>
    </form>
  )
}
