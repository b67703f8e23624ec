import { faUpload } from '@fortawesome/free-solid-svg-icons/faUpload'
import { Button } from 'kits/buttons/buttonIndex'
import { useUniversalDropzone } from 'kits/session-native/NativeContext/useUniversalDropzone'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import type { RoomFieldContext } from '~/_components/Room/Form/useRoomForm'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { readPicture } from './readPicture'

interface SelectPictureProps {
  textId: string
  onPick: (address: string, file: File) => void
}

function SelectPicture({ textId, onPick }: SelectPictureProps) {
  const { enqueueError } = useErrorSnackbar()
  const unreadable = useTranslate({
    id: 'image_unreadable',
    defaultText: 'This file can’t be shown as a picture. Please choose another one.',
  })
  const take = async (file?: File) => {
    const address = file && (await readPicture(file))
    if (address) onPick(address, file)
    else enqueueError(unreadable)
  }
  const { getRootProps, getInputProps } = useUniversalDropzone({
    accept: 'image/*',
    multiple: false,
    noDrag: true,
    noKeyboard: true, // the button inside is what the keyboard reaches
    callback: ([file]) => take(file), // none where it isn't even called a picture
  })
  return (
    <div {...getRootProps()}>
      <input {...getInputProps()} aria-hidden />
      <Button secondary type="button" text={<Translate id={textId} />} rightIcon={faUpload} />
    </div>
  )
}

interface PicturePickerProps {
  context: RoomFieldContext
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
