import { useMobileDesktopMedia } from 'kits/settings-theme/useMobileDesktopMedia'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { Translate } from '~/_translate/Translate'
import { OptionButton } from './OptionButton'
import type { OptionProps } from './OptionProps'

/** Makes a new room from this one, listed in the category that is asked for first. */
export function CopyRoomSettings({ label, icon }: OptionProps) {
  const { room } = useRoomPostListContext()
  const { isMobile } = useMobileDesktopMedia()
  const { openModal } = useModal()
  const copy = () => {
    /** Without a category, too: the copy is then listed in none. */
    const closeAction = (fromCategory?: string) => {
      close()
      openModal(
        ModalTypes.roomCreator,
        { noPadding: true, permanent: true, fullScreen: isMobile },
        { fromCategory, roomData: room, currentStep: 1 },
      )
    }
    const close = openModal(
      ModalTypes.selectMenuCategory,
      { title: <Translate id="select_menu_category" /> },
      { closeAction },
    )
  }
  return (
    <ShowHideWrapper id="copy-room-settings-button">
      <OptionButton label={label} icon={icon} onClick={copy} />
    </ShowHideWrapper>
  )
}
