import { useApolloClient } from '@apollo/client/react'
import { useCallback } from 'react'
import { RESET_ROOM_ICON } from '~/graphql/gql/src/rooms/mutation/resetRoomIcon'
import { GET_ROOM } from '~/graphql/gql/src/rooms/query/getRoom'
import { useChange } from '~/graphql/polyfill/useChange'
import { changeRoomInMenu } from '../cacheUpdates/changeRoomInMenu'
import { readRoomAgain } from '../readAgain'
import { type Picture, storeRoomPicture, useRoomPictureUpload } from './useRoomPictureUpload'
import { useSetSvgRoomIcon } from './useSetSvgRoomIcon'

/** A designed icon would hide the picture: it goes before, and comes back when the picture can't be stored. */
export function useUploadRoomIconImage() {
  const client = useApolloClient()
  const [reset] = useChange(RESET_ROOM_ICON)
  const { setSvgRoomIcon } = useSetSvgRoomIcon()
  const store = useCallback(
    async (roomId: number, file: Picture) => {
      const svgIcon = client.readQuery({ query: GET_ROOM, variables: { roomId } })?.getRoom?.svgIcon
      await reset({ roomId })
      try {
        const iconUrl = await storeRoomPicture({ roomId, file, fileKey: 'loop_icon' }, 'roomIcon')
        changeRoomInMenu({ cache: client.cache, roomId, icon: { svgIcon: null, iconUrl } })
      } catch (failure) {
        if (svgIcon) await setSvgRoomIcon({ roomId, svgIcon }).catch(() => {}) // the caller hears of the first failure
        throw failure
      }
      await readRoomAgain(client, roomId)
    },
    [client, reset, setSvgRoomIcon],
  )
  return useRoomPictureUpload(store)
}
