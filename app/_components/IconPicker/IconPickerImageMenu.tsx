import { faLink } from '@fortawesome/free-solid-svg-icons/faLink'
import { Button } from 'kits/buttons/buttonIndex'
import { styled, useTheme } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { ImageCropSelector } from '~/_components/ImageCropSelector/imageCropSelectorIndex'
import { Menu, type MenuProps } from '~/_components/Menus/Menu'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'

const Entries = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  padding: '0.25rem',
  '& button': { boxShadow: 'none' },
})

export interface IconPickerImageMenuProps extends Omit<MenuProps, 'onClose'> {
  /** Gets the picked or typed address; that of a picked file is a local one, and its file follows. */
  onUrlChange: (address: string) => void
  onFileChange: (file: File) => void
  onClose: () => void
}

/** The ways to an image: a file or an address. */
export function IconPickerImageMenu({ onUrlChange, onFileChange, onClose, ...anchoring }: IconPickerImageMenuProps) {
  const { openModal } = useModal()
  const { zIndex } = useTheme()
  const [isPicking, setPicking] = useState(false)
  const label = useTranslate({ id: 'add_image' })

  const takeAddress = (address: string) => {
    onUrlChange(address)
    onClose()
  }
  const askForAddress = () => {
    onClose()
    openModal(ModalTypes.iconFromUrl, undefined, { onSelect: takeAddress })
  }
  return (
    // On the layer of the dialogs, the crop dialog that may follow lies above the menu and what holds the picker below.
    <Menu aria-label={label} {...anchoring} onClose={onClose} style={isPicking ? { zIndex: zIndex.modal } : undefined}>
      <Entries onDrop={() => setPicking(true)}>
        <ImageCropSelector
          width={256}
          height={256}
          accept="image/*"
          allowSmallerSizes
          buttonText={<Translate id="upload_file" />}
          onClick={() => setPicking(true)}
          onUrlChange={takeAddress}
          onFileChange={onFileChange}
        />
        <Button secondary rightIcon={faLink} text={<Translate id="from_url" />} onClick={askForAddress} />
      </Entries>
    </Menu>
  )
}
