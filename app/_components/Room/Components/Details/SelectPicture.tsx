/*
 * Puts a picked picture into the room form as its icon or its banner, with the picture's text and
 * its File in one action so that the two can't drift apart.
 */
import { SelectPicture } from '~/_components/IconCoverComponent'
import type { RoomFieldContext } from '~/_components/Room/Form/useRoomForm'

interface PicturePickerProps {
  context: RoomFieldContext
  /**
   * Only the icon picker calls it, after the icon is dispatched.
   */
  onPicked?: () => void
}

export const SelectRoomIconImage = ({ context: { dispatch }, onPicked }: PicturePickerProps) => (
  <SelectPicture
    textId="upload_image"
    onPick={(icon, iconFile) => {
      dispatch({ type: 'setIcon', icon, iconFile })
      onPicked?.()
    }}
  />
)

export const SelectBannerImage = ({ context: { dispatch } }: PicturePickerProps) => (
  <SelectPicture
    textId="select_banner_image"
    onPick={(banner, bannerFile) => dispatch({ type: 'setBanner', banner, bannerFile })}
  />
)
