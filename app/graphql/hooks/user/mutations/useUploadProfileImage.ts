import { useLazyMemberProfile } from '~/graphql/hooks/user/query/useLazyMemberProfile'
import { useImageUpload } from './useImageUpload'

export function useUploadProfileImage({ userId }: { userId: number }) {
  const { getMemberProfile } = useLazyMemberProfile({ fetchPolicy: 'network-only' })
  return useImageUpload({
    uploadRelativePath: `/members/${userId}.json`,
    fileKey: 'user_avatar_src',
    onStored: () => getMemberProfile({ userId }), // which names the new picture
  })
}
