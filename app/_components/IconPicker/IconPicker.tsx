import { faPalette } from '@fortawesome/free-solid-svg-icons/faPalette'
import { Button } from 'kits/buttons/buttonIndex'
import { IconImageSvgPreview, type SvgIconRecord } from 'kits/icons/iconIndex'
import { Row } from 'kits/settings-theme/themeIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { AddImageButton } from './AddImageButton'

export interface IconPickerProps {
  /** The address of the image shown. */
  url?: string | null
  /** Shown instead of the image. */
  svgIcon?: SvgIconRecord | null
  /**
   * Gets a new address without a file. A picked image comes twice: first its local address, then its file with the
   * address shown before.
   */
  onImageChange?: (file: File | null, address?: string | null) => void
  onSvgIconChange?: (svgIcon: SvgIconRecord) => void
}

/** The icon of an item: an uploaded image, one at an address, or a designed icon. */
export function IconPicker({ url, svgIcon, onImageChange, onSvgIconChange }: IconPickerProps) {
  const { openModal } = useModal()
  return (
    <Row gap={1} wrap>
      {/* a preview that loses its address keeps its last image */}
      <IconImageSvgPreview key={url ? 'image' : 'none'} src={url} size={256} svgIcon={svgIcon} />
      <Row wrap>
        <AddImageButton
          onUrlChange={(picked) => onImageChange?.(null, picked)}
          onFileChange={(file) => onImageChange?.(file, url)}
        />
        <Button
          tertiary
          withBorder
          width="fit-content"
          leftIcon={faPalette}
          text={<Translate id={svgIcon ? 'edit_icon' : 'design_icon'} />}
          onClick={() => openModal(ModalTypes.iconCreator, undefined, { svgIcon, onSelect: onSvgIconChange })}
        />
      </Row>
    </Row>
  )
}
