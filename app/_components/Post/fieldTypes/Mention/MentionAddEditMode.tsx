import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { SearchEntityType } from '~/types/typesIndex'
import type { FieldFaceProps } from '../FieldComponentProps'
import { useChosenEntities } from '../useChosenEntities'
import { mentionForm, type SavedMention } from './mentionForm'

export function MentionAddEditMode({
  label,
  options,
  required,
  padded,
  ...props
}: FieldFaceProps<string, SavedMention[]>) {
  const postRoomId = usePostContextState(({ state, saved }) => state.roomId ?? saved?.room?.id)
  const roomId = options?.searchAllRooms ? undefined : (postRoomId ?? undefined)
  const [mentions, choose] = useChosenEntities(props, mentionForm)
  return (
    <AsyncSearchAutoComplete
      label={label?.input}
      required={!!required}
      padded={padded}
      type={options?.groupMention ? SearchEntityType.userAndGroup : SearchEntityType.user}
      roomId={roomId}
      roomOwnersOnly={!!options?.roomOwnersOnly}
      multiple
      allowPaste
      maxPasteItemsAllowed={1000}
      value={mentions}
      onStateChange={choose}
    />
  )
}
