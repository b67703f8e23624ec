import { faPalette } from '@fortawesome/free-solid-svg-icons/faPalette'
import { Button } from 'kits/buttons/buttonIndex'
import { IconImageSvgPreview, type SvgIconRecord } from 'kits/icons/iconIndex'
import { useOnChange } from 'kits/react-tools/useOnChange'
import { styled } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { AddImageButton } from './AddImageButton'

const Row = styled('div')({ display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: '1rem' })
const Buttons = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: '0.5rem' })

export interface IconPickerProps {
  /** The address of the image shown, until another is picked. */
  defaultUrl?: string | null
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
export function IconPicker({ defaultUrl, svgIcon, onImageChange, onSvgIconChange }: IconPickerProps) {
  const { openModal } = useModal()
  const [address, setAddress] = useState(defaultUrl)
  useOnChange(defaultUrl, setAddress)

  const takeAddress = (picked: string) => {
    setAddress(picked)
    onImageChange?.(null, picked)
  }
  return (
    <Row>
      {/* a preview that loses its address keeps its last image */}
      <IconImageSvgPreview key={address ? 'image' : 'none'} src={address} size={256} svgIcon={svgIcon} />
      <Buttons>
        <AddImageButton onUrlChange={takeAddress} onFileChange={(file) => onImageChange?.(file, address)} />
        <Button
          secondary
          type="button"
          width="fit-content"
          leftIcon={faPalette}
          text={<Translate id={svgIcon ? 'edit_icon' : 'design_icon'} />}
          onClick={() => openModal(ModalTypes.iconCreator, undefined, { svgIcon, onSelect: onSvgIconChange })}
        />
      </Buttons>
    </Row>
  )
}
