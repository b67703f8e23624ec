/*
 * Offers the photo library and, depending on `accept`, the camera for photos or videos. All ways
 * end in `finish`, which closes the dialog and passes the files on. A capture that is rejected
 * doesn't get there, so the dialog stays open for another choice.
 */
import { faCamera } from '@fortawesome/free-solid-svg-icons/faCamera'
import { faImages } from '@fortawesome/free-solid-svg-icons/faImages'
import { faVideo } from '@fortawesome/free-solid-svg-icons/faVideo'
import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { useNativeContext } from 'kits/session-native/NativeContext/NativeContext'
import { useUniversalDropzone } from 'kits/session-native/NativeContext/useUniversalDropzone'
import { useText } from 'kits/settings-theme/failureText'
import { styled } from 'kits/settings-theme/themeIndex'
import type { PickedFile } from './FileItem'

const Column = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.5rem',
  '& > input': { position: 'absolute' },
})

interface CaptureFileModalBodyProps extends ModalBodyProps {
  callback: (files: PickedFile[]) => void
  /** Which of "image" and "video" the camera may make. */
  accept?: string
}

/** Takes files from the device, or has its camera make them. */
export default function CaptureFileModalBody({
  callback,
  closeModal,
  accept = 'image/video',
}: CaptureFileModalBodyProps) {
  const { capturePhoto, captureVideo } = useNativeContext()
  // Both texts are read here, because their buttons are rendered conditionally and hooks have to
  // run in the same order on each render.
  const takePhoto = useText('take_photo', 'Take photo')
  const recordVideo = useText('record_video', 'Record video')
  // Looks for a part of the string: the default `image/video` allows both kinds, `image` only
  // photos.
  const takes = (kind: string) => accept.includes(kind)
  const finish = (files: PickedFile[]) => {
    // Closes even if nothing was picked, but an empty list doesn't reach the callback.
    closeModal()
    if (files.length) callback(files)
  }
  const { getInputProps, rootProps, open } = useUniversalDropzone({
    accept: ['image', 'video'].filter(takes).map((kind) => `${kind}/*`),
    noClick: true,
    noKeyboard: true,
    callback: finish,
  })
  // Whoever goes back from the camera chooses anew.
  const capture = (start: () => Promise<PickedFile[]>) => start().then(finish, () => {})

  return (
    <Column {...rootProps}>
      <input {...getInputProps()} aria-hidden />
      <Button
        tertiary
        withBorder
        rightIcon={faImages}
        text={useText('photo_library', 'Photo library')}
        onClick={open}
      />
      {takes('image') && (
        <Button tertiary withBorder rightIcon={faCamera} text={takePhoto} onClick={() => capture(capturePhoto)} />
      )}
      {takes('video') && (
        <Button tertiary withBorder rightIcon={faVideo} text={recordVideo} onClick={() => capture(captureVideo)} />
      )}
    </Column>
  )
}
