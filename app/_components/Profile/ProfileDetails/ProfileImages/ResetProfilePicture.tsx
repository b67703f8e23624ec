import { faImage } from '@fortawesome/free-solid-svg-icons/faImage'
import { faUser } from '@fortawesome/free-solid-svg-icons/faUser'
import { ResetPicture } from '~/_components/IconCoverComponent'
import { useProfileContext } from '~/_components/Profile/ProfileContext'
import { useResetProfileAvatar } from '~/graphql/hooks/user/mutations/useResetProfileAvatar'
import { useResetProfileBanner } from '~/graphql/hooks/user/mutations/useResetProfileBanner'
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { answered } from '~/graphql/polyfill/useChange'

export function ResetProfileImage({ user: { id: userId, avatarSrc } }: { user: MemberProfile }) {
  const { mode } = useProfileContext()
  const { resetProfileAvatar, loading } = useResetProfileAvatar({ userId })
  return (
    <ResetPicture
      textId="reset_profile_avatar"
      icon={faUser}
      questionId="confirm_avatar_reset"
      busyId="resetting_profile_avatar"
      disabled={!avatarSrc || mode !== 'edit'}
      loading={loading}
      reset={() => answered(resetProfileAvatar())}
    />
  )
}

export function ResetProfileBanner({ user: { id: userId, backgroundUrl } }: { user: MemberProfile }) {
  const { mode } = useProfileContext()
  const { resetProfileBanner, loading } = useResetProfileBanner({ userId })
  return (
    <ResetPicture
      textId="reset_profile_banner"
      icon={faImage}
      questionId="confirm_banner_reset"
      busyId="resetting_profile_banner"
      disabled={!backgroundUrl || mode !== 'edit'}
      loading={loading}
      reset={() => answered(resetProfileBanner())}
    />
  )
}
