import { faUpload } from '@fortawesome/free-solid-svg-icons/faUpload'
import { Button, type ButtonProps } from 'kits/buttons/buttonIndex'
import { useUniversalDropzone } from 'kits/session-native/NativeContext/useUniversalDropzone'
import { useFailureToast } from 'kits/toasts/toastIndex'
import { imageSize } from '~/_components/ImageCropSelector/imageSize'
import { PhraseError } from '~/_translate/PhraseError'
import { Translate } from '~/_translate/Translate'

/** A picked file as a data URL; nothing when the browser can't show it as a picture. */
async function readPicture(file: File) {
  const address = await new Promise<string | undefined>((resolve) => {
    const reader = new FileReader()
    reader.onload = () => resolve(String(reader.result))
    reader.onerror = () => resolve(undefined)
    reader.readAsDataURL(file)
  })
  return address && (await imageSize(address)) ? address : undefined
}

const unreadable = new PhraseError(
  'image_unreadable',
  'This file can’t be shown as a picture. Please choose another one.',
)

interface SelectPictureProps {
  textId: string
  icon?: ButtonProps['rightIcon']
  /** Whatever it returns may still fail: that is told, too. */
  onPick: (address: string, file: File) => unknown
}

/** Takes a picture from the device; of several the first. */
export function SelectPicture({ textId, icon = faUpload, onPick }: SelectPictureProps) {
  const { attempt } = useFailureToast(textId)
  const take = async (file?: File) => {
    const address = file && (await readPicture(file))
    if (!address) throw unreadable
    await onPick(address, file)
  }
  const { getRootProps, getInputProps } = useUniversalDropzone({
    accept: 'image/*',
    noDrag: true,
    noKeyboard: true, // the button inside is what the keyboard reaches
    callback: ([file]) => attempt(() => take(file)), // none where it isn't even called a picture
  })
  return (
    <div {...getRootProps()}>
      <input {...getInputProps()} aria-hidden />
      <Button secondary type="button" text={<Translate id={textId} />} rightIcon={icon} />
    </div>
  )
}
