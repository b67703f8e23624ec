import { useCallback } from 'react'
import type { EditRoomInput } from '~/graphql/gql/generated'
import { EDIT_ROOM } from '~/graphql/gql/src/rooms/mutation/editRoom'
import { useChange } from '~/graphql/polyfill/useChange'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'

export function useEditRoom() {
  const { stringifyJSON } = useStringifyJSON()
  const [edit, state] = useChange(EDIT_ROOM)
  const editRoom = useCallback(
    ({ options, folders, ...rest }: EditRoomInput) =>
      edit({ input: { ...rest, options: stringifyJSON(options), folders: stringifyJSON(folders) } }),
    [edit, stringifyJSON],
  )
  return { editRoom, ...state }
}
