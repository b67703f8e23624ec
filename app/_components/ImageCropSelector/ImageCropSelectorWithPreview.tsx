import { faRotateLeft } from '@fortawesome/free-solid-svg-icons/faRotateLeft'
import { Button } from 'kits/buttons/buttonIndex'
import { Tooltip } from 'kits/content/Tooltip'
import { InputLabel } from 'kits/form-controls/formControlsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useState } from 'react'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { useDefaultAppIcon } from '~/graphql/hooks/images/query/useDefaultAppIcon'
import { useDefaultAppLogo } from '~/graphql/hooks/images/query/useDefaultAppLogo'
import { ImageCropSelector, type ImageCropSelectorProps } from './ImageCropSelector'

const Header = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  justifyContent: 'space-between',
  gap: '0.5rem',
  marginBottom: '1rem',
})
const Row = styled('div')({ display: 'flex', flexWrap: 'wrap', alignItems: 'center', marginBottom: '1rem' })
const Preview = styled('img')(({ theme }) => ({
  boxSizing: 'border-box',
  maxWidth: 'calc(100% - 4rem)',
  margin: '0 2rem 1rem',
  border: `2px solid ${theme.color.neutral[100]}`,
  borderRadius: '0.375rem',
  objectFit: 'contain',
  '&[data-rounded]': { borderRadius: '50%' },
}))

export interface ImageCropSelectorWithPreviewProps
  extends Pick<ImageCropSelectorProps, 'width' | 'height' | 'buttonText' | 'accept' | 'allowSmallerSizes'> {
  label?: ReactNode
  /** The image shown at first. */
  defaultUrl?: string | null
  infoText?: ReactNode
  /** The preview is so many times smaller than the image. */
  scale?: number
  rounded?: boolean
  /** Which of the tenant's default images the member can go back to. */
  type: 'icon' | 'logo'
  /** Gets the new file and the address that was shown before it. */
  onChange?: (file: File, previousAddress?: string | null) => void
}

export function ImageCropSelectorWithPreview({
  label,
  defaultUrl,
  infoText,
  scale = 1,
  rounded = false,
  type,
  onChange,
  ...selector
}: ImageCropSelectorWithPreviewProps) {
  const [picked, setPicked] = useState(defaultUrl)
  const [isOriginal, setOriginal] = useState(false)
  const { icon } = useDefaultAppIcon()
  const { logo } = useDefaultAppLogo()
  const shown = isOriginal ? { icon, logo }[type] : picked
  const { width, height } = selector
  const previewSize = width && height ? { width: width / scale, height: height / scale } : { width: '100%' }
  const hint = useTranslate({ id: 'reset_image_tool_tip', extraProps: { type } })

  const show = (address: string) => {
    setPicked(address)
    setOriginal(false)
  }
  return (
    <div>
      <Header>
        <InputLabel>{label}</InputLabel>
        <Tooltip title={hint} describeChild>
          <Button
            secondary
            type="button"
            width="fit-content"
            leftIcon={faRotateLeft}
            text={<Translate id="revert_to_original" />}
            onClick={() => setOriginal(true)}
          />
        </Tooltip>
      </Header>
      <Row>
        {shown && <Preview src={shown} alt="Icon" data-rounded={rounded || undefined} style={previewSize} />}
        <ImageCropSelector {...selector} onUrlChange={show} onFileChange={(file) => onChange?.(file, shown)} />
      </Row>
      {infoText && (
        <div style={{ paddingBottom: '1rem' }}>
          <InputLabel>{infoText}</InputLabel>
        </div>
      )}
    </div>
  )
}
