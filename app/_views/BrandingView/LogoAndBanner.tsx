/*
 * Edits the app's name, icon and banner. Each control shows its value from the branding form and
 * writes back only its own key through the form's change function, so nothing is stored until the
 * form is saved. Both pictures go through one picker, which keeps the chosen file together with
 * the address it is shown from.
 */
import { DebouncedInput } from 'kits/form-controls/formControlsIndex'
import {
  ImageCropSelectorWithPreview,
  type ImageCropSelectorWithPreviewProps,
} from '~/_components/ImageCropSelector/imageCropSelectorIndex'
import { Translate } from '~/_translate/Translate'
import { useBrandingPageContext, useBrandingValue } from './BrandingPageContext'

function AppNameChanger() {
  const { change } = useBrandingPageContext()
  return (
    <DebouncedInput
      label={<Translate id="app_name" />}
      value={useBrandingValue('appName')}
      onChange={(appName) => change(() => ({ appName }))}
    />
  )
}

/**
 * The four omitted props are the picker's own to fill from the form, so a caller can't set them.
 */
interface PicturePickerProps
  extends Omit<ImageCropSelectorWithPreviewProps, 'url' | 'isPicked' | 'onChange' | 'onRevert'> {
  /**
   * The name is also the key in the branding values under which the picture is read, changed and
   * restored.
   */
  name: 'appIcon' | 'appBanner'
}

function PicturePicker({ name, ...look }: PicturePickerProps) {
  const { change, restore } = useBrandingPageContext()
  // A file is there only after a picture has been picked. One that is merely stored has an address
  // alone and doesn't count as picked.
  const { url, file } = useBrandingValue(name)
  return (
    <ImageCropSelectorWithPreview
      {...look}
      allowSmallerSizes
      url={url}
      isPicked={!!file}
      onChange={(file, url) => change(() => ({ [name]: { file, url } }))}
      onRevert={() => restore(name)}
    />
  )
}

const AppIconPicker = () => (
  <PicturePicker
    name="appIcon"
    type="icon"
    label={<Translate id="branding_app_icon_label" />}
    buttonText={<Translate id="select_app_icon" />}
    infoText={<Translate id="branding_app_icon_help_text" />}
    width={512}
    height={512}
    scale={4}
    accept="image/png"
  />
)

/**
 * Only the height is given here, whereas the icon has both sides set to 512.
 */
const AppLogoPicker = () => (
  <PicturePicker
    name="appBanner"
    type="logo"
    label={<Translate id="branding_welcome_banner_label" />}
    buttonText={<Translate id="select_banner" />}
    infoText={<Translate id="branding_welcome_banner_help_text" />}
    height={100}
    accept="image/*"
  />
)

export const LogoAndBanner = () => (
  <>
    <AppNameChanger />
    <AppIconPicker />
    <AppLogoPicker />
  </>
)
