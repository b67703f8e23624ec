import { type Picture, storePicture } from '~/_helpers/storePicture'
import { RESET_ROOM_ICON } from '~/graphql/gql/src/rooms/mutation/resetRoomIcon'
import { GET_ROOM_WITHOUT_MEMBERS } from '~/graphql/gql/src/rooms/query/getRoomWithoutMembers'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { changeRoomInMenu } from '../cacheUpdates/changeRoomInMenu'
import { readRoomAgain } from '../readAgain'
import { setSvgRoomIcon } from './useSetSvgRoomIcon'

/** A designed icon would hide the picture: it goes before, and comes back when the picture can't be stored. */
export function useUploadRoomIconImage() {
  const [upload, { loading, error }] = useChange(async (client, id: number | string, file: Picture) => {
    const roomId = Number(id)
    const svgIcon = client.readQuery({ query: GET_ROOM_WITHOUT_MEMBERS, variables: { roomId } })?.getRoom?.svgIcon
    await sendChange(client, RESET_ROOM_ICON, { roomId })
    try {
      const iconUrl = await storePicture({
        file,
        uploadRelativePath: `/loops/${roomId}.json`,
        fileKey: 'loop_icon',
        answerKey: 'roomIcon',
      })
      changeRoomInMenu({ cache: client.cache, roomId, icon: { svgIcon: null, iconUrl } })
    } catch (failure) {
      if (svgIcon) await setSvgRoomIcon(client, { roomId, svgIcon }).catch(() => {}) // the first failure is the one to tell
      throw failure
    }
    await readRoomAgain(client, roomId)
  })
  return { upload, loading, error: !!error }
}
