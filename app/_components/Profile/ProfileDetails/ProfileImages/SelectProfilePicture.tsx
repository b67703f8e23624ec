import { faImage } from '@fortawesome/free-solid-svg-icons/faImage'
import { faUser } from '@fortawesome/free-solid-svg-icons/faUser'
import type { ButtonProps } from 'kits/buttons/buttonIndex'
import { SavingToast } from 'kits/toasts/toastIndex'
import { SelectPicture } from '~/_components/IconCoverComponent'
import { useTranslate } from '~/_translate/useTranslate'
import { useUploadBannerImage } from '~/graphql/hooks/user/mutations/useUploadBannerImage'
import { useUploadProfileImage } from '~/graphql/hooks/user/mutations/useUploadProfileImage'

interface UploadedPictureProps {
  textId: string
  icon: ButtonProps['rightIcon']
  busyId: string
  upload: (file: File) => Promise<unknown>
  loading: boolean
}

/** Stores a picture as soon as it is picked. */
function UploadedPicture({ textId, icon, busyId, upload, loading }: UploadedPictureProps) {
  const busy = useTranslate({ id: busyId })
  return (
    <>
      <SelectPicture textId={textId} icon={icon} onPick={(_, file) => upload(file)} />
      {loading && <SavingToast message={`${busy}...`} />}
    </>
  )
}

export const SelectProfileImage = ({ userId }: { userId: number }) => (
  <UploadedPicture
    textId="select_profile_image"
    icon={faUser}
    busyId="updating_profile_image"
    {...useUploadProfileImage({ userId })}
  />
)

export const SelectBannerImage = ({ userId }: { userId: number }) => (
  <UploadedPicture
    textId="select_banner_image"
    icon={faImage}
    busyId="updating_banner_image"
    {...useUploadBannerImage({ userId })}
  />
)
