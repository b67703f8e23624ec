import { faRotateLeft } from '@fortawesome/free-solid-svg-icons/faRotateLeft'
import { Button } from 'kits/buttons/buttonIndex'
import { Tooltip } from 'kits/content/Tooltip'
import { InputLabel } from 'kits/form-controls/formControlsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useRef } from 'react'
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
  '& > :last-child': { marginLeft: 'auto' }, // below a long label, too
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
  /** The image shown; without one, the tenant's default. */
  url?: string | null
  /** The image was picked here and isn't saved yet: it can be taken back. */
  isPicked: boolean
  infoText?: ReactNode
  /** The preview is so many times smaller than the image. */
  scale?: number
  rounded?: boolean
  type: 'icon' | 'logo'
  /** Gets a new image and its local address. */
  onChange: (file: File, url: string) => void
  /** The member wants the image from before. */
  onRevert: () => void
}

export function ImageCropSelectorWithPreview({
  label,
  url,
  isPicked,
  infoText,
  scale = 1,
  rounded = false,
  type,
  onChange,
  onRevert,
  ...selector
}: ImageCropSelectorWithPreviewProps) {
  const { icon } = useDefaultAppIcon()
  const { logo } = useDefaultAppLogo()
  const shown = url || { icon, logo }[type]
  const { width, height } = selector
  const previewSize = width && height ? { width: width / scale, height: height / scale } : { width: '100%' }
  const hint = useTranslate({ id: 'reset_image_tool_tip', extraProps: { type } })
  const row = useRef<HTMLDivElement>(null)
  function revert() {
    row.current?.querySelector('button')?.focus() // the button that was pressed can't keep the focus
    onRevert()
  }

  return (
    <div>
      <Header>
        <InputLabel>{label}</InputLabel>
        <Tooltip title={isPicked ? hint : ''} describeChild>
          <Button
            secondary
            width="fit-content"
            leftIcon={faRotateLeft}
            text={<Translate id="revert_to_original" />}
            disabled={!isPicked}
            onClick={revert}
          />
        </Tooltip>
      </Header>
      <Row ref={row}>
        {shown && <Preview src={shown} alt="Icon" data-rounded={rounded || undefined} style={previewSize} />}
        <ImageCropSelector {...selector} onFileChange={onChange} />
      </Row>
      {infoText && (
        <div style={{ paddingBottom: '1rem' }}>
          <InputLabel>{infoText}</InputLabel>
        </div>
      )}
    </div>
  )
}
