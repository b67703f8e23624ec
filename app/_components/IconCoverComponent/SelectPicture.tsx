import { faUpload } from '@fortawesome/free-solid-svg-icons/faUpload'
import { Button, type ButtonProps } from 'kits/buttons/buttonIndex'
import { useUniversalDropzone } from 'kits/session-native/NativeContext/useUniversalDropzone'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { PhraseError } from '~/_translate/PhraseError'
import { Translate } from '~/_translate/Translate'
import { readPicture } from './readPicture'

const unreadable = new PhraseError(
  'image_unreadable',
  'This file can’t be shown as a picture. Please choose another one.',
)

interface SelectPictureProps {
  textId: string
  icon?: ButtonProps['rightIcon']
  onPick: (address: string, file: File) => void
}

/** Takes a picture from the device; of several the first. */
export function SelectPicture({ textId, icon = faUpload, onPick }: SelectPictureProps) {
  const { enqueueError } = useErrorSnackbar()
  const take = async (file?: File) => {
    const address = file && (await readPicture(file))
    if (address) onPick(address, file)
    else enqueueError(unreadable)
  }
  const { getRootProps, getInputProps } = useUniversalDropzone({
    accept: 'image/*',
    noDrag: true,
    noKeyboard: true, // the button inside is what the keyboard reaches
    callback: ([file]) => take(file), // none where it isn't even called a picture
  })
  return (
    <div {...getRootProps()}>
      <input {...getInputProps()} aria-hidden />
      <Button secondary type="button" text={<Translate id={textId} />} rightIcon={icon} />
    </div>
  )
}
