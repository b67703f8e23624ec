import { useChange } from '~/graphql/polyfill/useChange'
import { changeRoom } from '../cacheUpdates/changeRoom'
import { type Picture, useStoreRoomPicture } from '../useStoreRoomPicture'

export function useUploadRoomBannerImage() {
  const storeRoomPicture = useStoreRoomPicture()
  const [upload, { loading, error }] = useChange(async ({ cache }, roomId: number | string, file: Picture) => {
    const address = await storeRoomPicture({ roomId, file, fileKey: 'loop_bg_file', answerKey: 'roomBanner' })
    changeRoom(cache, Number(roomId), { bannerIconUrl: () => address })
  })
  return { upload, loading, error: !!error }
}
