import { useCallback } from 'react'
import { useLazyMemberProfile } from '~/graphql/hooks/user/query/useLazyMemberProfile'
import { useImageUpload } from './useImageUpload'

export function useUploadProfileImage({ userId }: { userId: number }) {
  const { getMemberProfile } = useLazyMemberProfile({ fetchPolicy: 'network-only' })
  // The new profile names the new picture.
  const onStored = useCallback(() => getMemberProfile({ userId }), [getMemberProfile, userId])
  return useImageUpload({ uploadRelativePath: `/members/${userId}.json`, fileKey: 'user_avatar_src', onStored })
}
