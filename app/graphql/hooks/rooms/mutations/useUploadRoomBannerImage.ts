/*
 * Uploads a room's banner and writes the address from the answer into the cached room.
 */
import { type Picture, storePicture } from '~/_helpers/storePicture'
import { useChange } from '~/graphql/polyfill/useChange'
import { changeRoom } from '../cacheUpdates/changeRoom'

export function useUploadRoomBannerImage() {
  const [upload, { loading, error }] = useChange(async ({ cache }, roomId: number | string, file: Picture) => {
    const address = await storePicture({
      file,
      uploadRelativePath: `/loops/${roomId}.json`,
      fileKey: 'loop_bg_file',
      answerKey: 'roomBanner',
    })
    // Reached once the picture is stored: a failed upload throws before it, and the old banner
    // stays.
    changeRoom(cache, Number(roomId), { bannerIconUrl: () => address })
  })
  return { upload, loading, error: !!error }
}
