/*
 * Turns the finished form state into a stored room and returns its id. The people are looked up
 * first, then the room is created, and its pictures follow because they need the id.
 */
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { useFindPeople } from '~/_components/Room/RoomHelper/useFindPeople'
import {
  useCreateRoom,
  useSetSvgRoomIcon,
  useUploadRoomBannerImage,
  useUploadRoomIconImage,
} from '~/graphql/hooks/rooms/roomsHooksIndex'
import type { NewRoomState } from './useNewRoom'

/** Makes a room, then gives it its pictures: once it is there, a picture that fails is only told. */
export function useMakeRoom(createdFromCategory: string) {
  const findPeople = useFindPeople()
  const { createRoom } = useCreateRoom()
  const { upload: uploadBanner } = useUploadRoomBannerImage()
  const { upload: uploadIcon } = useUploadRoomIconImage()
  const { setSvgRoomIcon } = useSetSvgRoomIcon()
  const { enqueueError } = useErrorSnackbar()

  return async ({ bannerFile, iconFile, svgIcon, ...room }: NewRoomState) => {
    // The pictures are taken out of room beforehand and aren't sent here. What findPeople returns
    // is spread last and replaces fields of the same name. A failure here rejects the whole call,
    // before any upload.
    const { id } = await createRoom({ ...room, createdFromCategory, ...(await findPeople(room)) })
    const pictures = [
      bannerFile && (() => uploadBanner(id, bannerFile)),
      iconFile && (() => uploadIcon(id, iconFile)),
      svgIcon && (() => setSvgRoomIcon({ roomId: id, svgIcon })),
    ]
    // The entries are functions, so each upload starts only when the one before has settled. A
    // missing picture is skipped, and a failed one doesn't stop the next.
    for (const store of pictures) await store?.().catch(enqueueError)
    return id
  }
}
