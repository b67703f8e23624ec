/*
 * Collects the members of a new chat, and a name unless it is a direct one, then creates the chat
 * and goes to its page. The button runs `create` through useAction, whose error is shown beside
 * it. Closing and navigating wait for the server, because the route needs the id of the new chat.
 */
import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Input } from 'kits/form-controls/formControlsIndex'
import { useIsGone } from 'kits/react-tools/useIsGone'
import { useHistory } from 'kits/router/AppRouter'
import { useAction } from 'kits/toasts/toastIndex'
import { useState } from 'react'
import { generatePath } from 'react-router'
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { BodyColumn } from '~/_components/Modals/BodyColumn'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { Translate } from '~/_translate/Translate'
import { useCreateChatRoom } from '~/graphql/hooks/rooms/mutations/useCreateChatRoom'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { routes } from '~/navigation/routes'
import { SearchEntityType } from '~/types/typesIndex'

interface ChatRoomCreatorModalBodyProps extends ModalBodyProps {
  /** With one other member, and without a name of its own. */
  isDM?: boolean
}

/** Creates a chat and opens it. */
export default function ChatRoomCreatorModalBody({ isDM = false, closeModal }: ChatRoomCreatorModalBodyProps) {
  const [name, setName] = useState('')
  // Stays an array for a direct chat too, where the search takes a single choice, so `create`
  // treats both kinds alike.
  const [members, setMembers] = useState<SearchEntity[]>([])
  const { createChatRoom } = useCreateChatRoom()
  const { run, running, error } = useAction({ failure: 'here', close: closeModal })
  const history = useHistory()
  const isClosed = useIsGone()

  const create = async () => {
    // Takes the part after the first hyphen: `user-42` becomes the string `42`. An id without a
    // hyphen would yield undefined, which the assertion hides from the type checker.
    const memberIds = members.map(({ id }) => id.split('-')[1]!)
    const { id } = await createChatRoom(isDM, name, memberIds)
    // The dialog may have been closed while the request ran. The chat exists all the same, but a
    // member who has moved on isn't pulled to its page.
    if (isClosed.current) return // and stays elsewhere
    closeModal()
    history.push(generatePath(routes.chatRoom, { roomId: `${id}` }))
  }
  return (
    <BodyColumn>
      {!isDM && (
        <Input
          autoFocus
          label={<Translate id="chat_name" />}
          value={name}
          onChange={({ target }) => setName(target.value)}
        />
      )}
      <AsyncSearchAutoComplete
        autoFocus={isDM}
        label={<Translate id="members" />}
        type={SearchEntityType.user}
        multiple={!isDM}
        value={members}
        onStateChange={setMembers}
      />
      <ModalButtons error={error}>
        <Button width="fit-content" text={<Translate id="confirm" />} loading={running} onClick={() => run(create)} />
      </ModalButtons>
    </BodyColumn>
  )
}
