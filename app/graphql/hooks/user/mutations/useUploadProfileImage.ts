import { type Picture, storePicture } from '~/_helpers/storePicture'
import { GET_MEMBER_PROFILE } from '~/graphql/gql/src/users/query/getMemberProfile'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { useChange } from '~/graphql/polyfill/useChange'

export function useUploadProfileImage({ userId }: { userId: number }) {
  const [upload, { loading, error }] = useChange(async (client, file: Picture) => {
    await storePicture({ file, uploadRelativePath: `/members/${userId}.json`, fileKey: 'user_avatar_src' })
    // The new profile names the new picture, which is stored even if this fails.
    await readAnew(client, { query: GET_MEMBER_PROFILE, variables: { userId } }).catch(() => {})
  })
  return { upload, loading, error: !!error }
}
