import { useCallback } from 'react'
import { useImageUpload } from './useImageUpload'
import { useUpdateUserBackgroundImage } from './useUpdateUserBackgroundImage'

export function useUploadBannerImage({ userId }: { userId: number }) {
  const { updateBackgroundImage } = useUpdateUserBackgroundImage({ userId })
  const onStored = useCallback(
    ({ thumbnail_url }: { thumbnail_url?: string }) => {
      if (!thumbnail_url) throw new Error('The image was not stored')
      return updateBackgroundImage({ relativeUrl: thumbnail_url })
    },
    [updateBackgroundImage],
  )
  return useImageUpload({ uploadRelativePath: '/atoms.json?visible=1', fileKey: 'atom', onStored })
}
