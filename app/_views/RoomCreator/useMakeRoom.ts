import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import type { RoomFormState } from '~/_components/Room/Form/RoomFormState'
import { useFindPeople } from '~/_components/Room/RoomHelper/useFindPeople'
import {
  useCreateRoom,
  useSetSvgRoomIcon,
  useUploadRoomBannerImage,
  useUploadRoomIconImage,
} from '~/graphql/hooks/rooms/roomsHooksIndex'

interface Origin {
  selectedTemplate: object
  createdFromCategory: string
}

/** Makes a room, then gives it its pictures: once it is there, a picture that fails is only told. */
export function useMakeRoom() {
  const findPeople = useFindPeople()
  const { createRoom } = useCreateRoom()
  const { upload: uploadBanner } = useUploadRoomBannerImage()
  const { upload: uploadIcon } = useUploadRoomIconImage()
  const { setSvgRoomIcon } = useSetSvgRoomIcon()
  const { enqueueError } = useErrorSnackbar()

  return async ({ bannerFile, iconFile, svgIcon, ...room }: RoomFormState, origin: Origin) => {
    const { id } = await createRoom({ ...room, ...origin, ...(await findPeople(room)) })
    const pictures = [
      bannerFile && (() => uploadBanner(id, bannerFile)),
      iconFile && (() => uploadIcon(id, iconFile)),
      svgIcon && (() => setSvgRoomIcon({ roomId: id, svgIcon })),
    ]
    for (const store of pictures) await store?.().catch(enqueueError)
    return id
  }
}
