import { faImage } from '@fortawesome/free-solid-svg-icons/faImage'
import { Button } from 'kits/buttons/buttonIndex'
import { createContext, useContext } from 'react'
import { Translate } from '~/_translate/Translate'
import { ButtonWithMenu, type MenuButtonProps, type OpenMenuProps } from '../Buttons/ButtonWithMenu'
import { IconPickerImageMenu, type IconPickerImageMenuProps } from './IconPickerImageMenu'

type Handlers = Pick<IconPickerImageMenuProps, 'onUrlChange' | 'onFileChange'>

/** Takes the handlers past `ButtonWithMenu`, which makes the menu itself. */
const HandlersContext = createContext<Handlers>({ onUrlChange() {}, onFileChange() {} })

const OpeningButton = ({ onClick, active }: MenuButtonProps) => (
  <Button
    type="button"
    width="fit-content"
    leftIcon={faImage}
    text={<Translate id="add_image" />}
    active={active}
    aria-haspopup="dialog"
    aria-expanded={active}
    onClick={onClick}
  />
)
const ImageMenu = (menu: OpenMenuProps) => <IconPickerImageMenu {...menu} {...useContext(HandlersContext)} />

export const AddImageButton = (handlers: Handlers) => (
  <HandlersContext value={handlers}>
    <ButtonWithMenu ButtonElement={OpeningButton} MenuElement={ImageMenu} />
  </HandlersContext>
)
