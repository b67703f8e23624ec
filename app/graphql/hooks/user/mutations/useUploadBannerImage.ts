import { type Picture, storePicture } from '~/_helpers/storePicture'
import { answered, useChange } from '~/graphql/polyfill/useChange'
import { useUpdateUserBackgroundImage } from './useUpdateUserBackgroundImage'

export function useUploadBannerImage({ userId }: { userId: number }) {
  const { updateBackgroundImage } = useUpdateUserBackgroundImage({ userId })
  const [upload, { loading, error }] = useChange(async (_, file: Picture) => {
    const relativeUrl = await storePicture({
      file,
      uploadRelativePath: '/atoms.json?visible=1',
      fileKey: 'atom',
      answerKey: 'thumbnail_url',
    })
    await answered(updateBackgroundImage({ relativeUrl }))
  })
  return { upload, loading, error: !!error }
}
