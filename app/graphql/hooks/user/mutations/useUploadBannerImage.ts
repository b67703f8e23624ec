import { useImageUpload } from './useImageUpload'
import { useUpdateUserBackgroundImage } from './useUpdateUserBackgroundImage'

export function useUploadBannerImage({ userId }: { userId: number }) {
  const { updateBackgroundImage } = useUpdateUserBackgroundImage({ userId })
  return useImageUpload<{ thumbnail_url?: string }>({
    uploadRelativePath: '/atoms.json?visible=1',
    fileKey: 'atom',
    onStored({ thumbnail_url }) {
      if (!thumbnail_url) throw new Error('The image was not stored')
      return updateBackgroundImage({ relativeUrl: thumbnail_url })
    },
  })
}
