/*
 * Puts a button with a menu beside a room's icon, offering two ways to a new one: pick an image,
 * or design an icon in a modal. `ButtonWithMenu` joins the opening button with the menu and is
 * given the form's context for it. Either way closes the menu through `onClose`, and a designed
 * icon reaches the form by a `setIcon` dispatch.
 */
import { faImage } from '@fortawesome/free-solid-svg-icons/faImage'
import { faPalette } from '@fortawesome/free-solid-svg-icons/faPalette'
import { Button } from 'kits/buttons/buttonIndex'
import type { SvgIconRecord } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { ButtonWithMenu, type MenuButtonProps, type OpenMenuProps } from '~/_components/Buttons/ButtonWithMenu'
import { Menu } from '~/_components/Menus/Menu'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import type { RoomFieldContext } from '~/_components/Room/Form/useRoomForm'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { SelectRoomIconImage } from './SelectPicture'

interface GivenContext {
  context: RoomFieldContext
}

const Entries = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  padding: '0.25rem',
  '& button': { boxShadow: 'none' },
})

function SelectRoomIconMenuButton({ context, ...menu }: GivenContext & OpenMenuProps) {
  const { state, dispatch } = context
  const { openModal } = useModal()
  const label = useTranslate({ id: 'add_avatar' })
  const design = () => {
    // The menu closes before the modal opens, so the two don't stand open together.
    menu.onClose()
    // The creator is handed the current design, if there is one. The same value decides whether
    // the menu entry reads `edit_icon` or `design_icon`.
    openModal(ModalTypes.iconCreator, undefined, {
      svgIcon: state.svgIcon,
      // Only `svgIcon` is sent here, whereas a reset sends `setIcon` with only `icon`, so the
      // action has to work with either one alone.
      onSelect: (svgIcon: SvgIconRecord) => dispatch({ type: 'setIcon', svgIcon }),
    })
  }
  return (
    <Menu {...menu} aria-label={label}>
      <Entries>
        <SelectRoomIconImage context={context} onPicked={menu.onClose} />
        <Button
          secondary
          rightIcon={faPalette}
          text={<Translate id={state.svgIcon ? 'edit_icon' : 'design_icon'} />}
          onClick={design}
        />
      </Entries>
    </Menu>
  )
}

/**
 * `active` sets both the look and `aria-expanded`, so screen readers hear the same state that is
 * seen.
 */
const OpeningButton = ({ onClick, active }: MenuButtonProps) => (
  <Button
    secondary
    rightIcon={faImage}
    text={<Translate id="add_avatar" />}
    active={active}
    aria-haspopup="dialog"
    aria-expanded={active}
    onClick={onClick}
  />
)

/** Takes a picture as the room's icon, or has one designed. */
export const RoomAvatarMenuButton = (given: GivenContext) => (
  <ButtonWithMenu ButtonElement={OpeningButton} MenuElement={SelectRoomIconMenuButton} given={given} />
)
