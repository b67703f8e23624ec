/*
 * Lets the user move a rectangle over an image and hands on the part inside it as a file. The
 * rectangle is kept in percent, so it fits both the shown image and its natural size; `covered`
 * turns it into pixels of either. It is first set when the image has loaded, then follows the
 * user's changes, and is cut out when the button is clicked.
 */
import { Button } from 'kits/buttons/buttonIndex'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { useText } from 'kits/settings-theme/failureText'
import { styled } from 'kits/settings-theme/themeIndex'
import { useAction } from 'kits/toasts/toastIndex'
import { useState } from 'react'
import ReactCrop, { type PercentCrop } from 'react-image-crop'
import 'react-image-crop/dist/ReactCrop.css'
import { covered, firstCrop, isTooSmall, outputSize, type TargetSize } from './cropArea'
import { cutOut } from './cutOut'

const Stage = styled('div')(({ theme }) => ({
  '--rc-drag-handle-mobile-size': '2rem',
  '--rc-focus-color': theme.color.primary,
  display: 'flex',
  justifyContent: 'center',
  // the whole image and the buttons below it fit into the window
  maxHeight: 'calc(100dvh - 16rem)',
  background: theme.color.neutral[100],
  '& > .ReactCrop': { maxHeight: 'inherit' },
}))
const Controls = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.5rem',
  padding: '1rem 0.5rem 0.5rem', // clear of the handles, which reach over the image's edge
})

/**
 * The check for a too small crop needs the file's own pixels: a square of 270 shown pixels on a
 * 4000 by 3000 photo displayed at 360 by 270 has 3000 pixels a side, plenty for a target of 512.
 */
const naturalSize = (image: HTMLImageElement) => ({ width: image.naturalWidth, height: image.naturalHeight })

const noArea = { id: 'crop_area_missing', defaultText: 'Please select the crop area first' }
const tooSmall = { id: 'crop_too_small', defaultText: 'Cropped image is too small' }

export interface ImageCropperProps extends TargetSize {
  previewUrl: string
  onFileCrop?: (file: File) => void
}

export default function ImageCropper({ previewUrl, width, height, onFileCrop }: ImageCropperProps) {
  const [image, setImage] = useState<HTMLImageElement>()
  const [crop, setCrop] = useState<PercentCrop>()
  // Either side may be missing. Only both together fix the shape of the rectangle: 400 and 200
  // give an aspect of 2.
  const target = { width, height }
  const cropText = useText('crop_image', 'Crop image')

  // The first rectangle has to wait for this event, since the natural size is 0 until the image
  // has loaded.
  const handleLoad = (loaded: HTMLImageElement) => {
    setImage(loaded)
    setCrop(firstCrop(loaded, naturalSize(loaded), target))
  }
  const { run, error, forgetError } = useAction({ failure: 'here' })
  const cropImage = async () => {
    // Stops before cutting if there is no image or the rectangle has no width or height. The
    // output is reckoned from the shown size: 360 by 90 with a target height of 100 gives 400 by
    // 100.
    const file =
      image && crop?.width && crop.height && (await cutOut(image, crop, outputSize(covered(crop, image), target)))
    // Also reached when the cutting yields no file. It is thrown inside `run`, which reports it as
    // `error`.
    if (!file) throw noArea
    onFileCrop?.(file)
  }

  return (
    <>
      <Stage>
        <ReactCrop
          crop={crop}
          aspect={width && height ? width / height : undefined}
          keepSelection
          onChange={(_, moved) => {
            // The message was about the previous rectangle. The second argument is the crop in
            // percent, which is the form the state holds.
            forgetError()
            setCrop(moved)
          }}
        >
          <img src={previewUrl} alt="" onLoad={(event) => handleLoad(event.currentTarget)} />
        </ReactCrop>
      </Stage>
      <Controls>
        {error && <ErrorMessageBox>{error}</ErrorMessageBox>}
        {image && crop && isTooSmall(covered(crop, naturalSize(image)), target) ? (
          <ErrorMessageBox error={tooSmall} />
        ) : (
          <Button center text={cropText} onClick={() => run(cropImage)} />
        )}
      </Controls>
    </>
  )
}
