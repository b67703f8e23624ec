import { useApolloClient } from '@apollo/client/react'
import { useCallback } from 'react'
import type { CreateRoomInput } from '~/graphql/gql/generated'
import { CREATE_ROOM } from '~/graphql/gql/src/rooms/mutation/createRoom'
import { useChange } from '~/graphql/polyfill/useChange'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'
import { readMeAgain } from '../readAgain'

export function useCreateRoom() {
  const client = useApolloClient()
  const { stringifyJSON } = useStringifyJSON()
  const [create, state] = useChange(CREATE_ROOM)
  /** Resolves with the new room, once the member has the rights of its owner. */
  const createRoom = useCallback(
    async ({ options, owners, members, folders, selectedTemplate, ...rest }: CreateRoomInput) => {
      const input = {
        ...rest,
        options: stringifyJSON(options),
        owners: stringifyJSON(owners),
        members: stringifyJSON(members),
        folders: stringifyJSON(folders),
        selectedTemplate: stringifyJSON(selectedTemplate),
      }
      const room = await create({ input })
      await readMeAgain(client)
      return room
    },
    [client, create, stringifyJSON],
  )
  return { createRoom, ...state }
}
