import { useApolloClient } from '@apollo/client/react'
import { useCallback } from 'react'
import { changeRoom } from '../cacheUpdates/changeRoom'
import { type Picture, storeRoomPicture, useRoomPictureUpload } from './useRoomPictureUpload'

export function useUploadRoomBannerImage() {
  const { cache } = useApolloClient()
  const store = useCallback(
    async (roomId: number, file: Picture) => {
      const bannerIconUrl = await storeRoomPicture({ roomId, file, fileKey: 'loop_bg_file' }, 'roomBanner')
      changeRoom(cache, roomId, { bannerIconUrl: () => bannerIconUrl })
    },
    [cache],
  )
  return useRoomPictureUpload(store)
}
