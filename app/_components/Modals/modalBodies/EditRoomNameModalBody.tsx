import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Input } from 'kits/form-controls/formControlsIndex'
import { useAction } from 'kits/toasts/toastIndex'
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
  const { editRoomName } = useEditRoomName({ roomId })
  const { run, running, error, forgetError } = useAction({ failure: 'here', close: closeModal })
  const label = useTranslate({ id: 'chat_name' })

  const rename = (event: SubmitEvent<HTMLFormElement>) => {
    event.preventDefault()
    const name = new FormData(event.currentTarget).get('roomName') as string
    run(() => editRoomName(name))
  }
  if (!room.id) return null
  return (
    <form onSubmit={rename} onChange={forgetError}>
      <BodyColumn>
        <Input autoFocus name="roomName" aria-label={label} enterKeyHint="done" defaultValue={room.name ?? ''} />
        <ModalButtons error={error}>
          <Button width="fit-content" text="Submit" loading={running} />
        </ModalButtons>
      </BodyColumn>
    </form>
  )
}
