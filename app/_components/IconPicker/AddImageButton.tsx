/*
 * Offers a button that opens the image menu and passes the caller's handlers on to it.
 */
import { faImage } from '@fortawesome/free-solid-svg-icons/faImage'
import { Button } from 'kits/buttons/buttonIndex'
import { ButtonWithMenu, type MenuButtonProps } from '~/_components/Buttons/ButtonWithMenu'
import { Translate } from '~/_translate/Translate'
import { IconPickerImageMenu, type IconPickerImageMenuProps } from './IconPickerImageMenu'

/**
 * Only what the caller must supply; other props of the menu are left out.
 */
type Handlers = Pick<IconPickerImageMenuProps, 'onUrlChange' | 'onFileChange'>

/**
 * `active` both marks the button and tells screen readers whether the dialog is open.
 */
const OpeningButton = ({ onClick, active }: MenuButtonProps) => (
  <Button
    tertiary
    withBorder
    width="fit-content"
    leftIcon={faImage}
    text={<Translate id="add_image" />}
    active={active}
    aria-haspopup="dialog"
    aria-expanded={active}
    onClick={onClick}
  />
)
export const AddImageButton = (handlers: Handlers) => (
  <ButtonWithMenu ButtonElement={OpeningButton} MenuElement={IconPickerImageMenu} given={handlers} />
)
