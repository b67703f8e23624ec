import { faCirclePlus } from '@fortawesome/free-solid-svg-icons/faCirclePlus'
import { Icon } from 'kits/icons/iconIndex'
import { useMobileDesktopMedia } from 'kits/settings-theme/useMobileDesktopMedia'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { useTranslation } from '~/_translate/TranslationContext'
import type { MenuItem } from '~/graphql/hooks/menu'

/** Phrase and default text, by what there is to create. */
const titles: Partial<Record<string, [id: string, text: string]>> = {
  room: ['create_room', 'Create a room'],
  chat: ['create_chat', 'Create a chat'],
  directMessage: ['create_direct_message', 'Create a direct message'],
}

interface CreateButtonProps {
  category: MenuItem
  tabIndex: 0 | -1
}

/** Opens the dialog for what a category holds: rooms, chats or direct conversations. */
export function CreateButton({ category: { id, value, creationType = 'room' }, tabIndex }: CreateButtonProps) {
  const { isMobile } = useMobileDesktopMedia()
  const { openModal } = useModal()
  const { translate } = useTranslation()
  const [phrase, text] = titles[creationType] ?? []
  if (!phrase) return null // a button without effect

  const title = translate(phrase, { _: text })
  const handleClick = () => {
    if (creationType === 'room')
      openModal(
        ModalTypes.roomCreator,
        { noPadding: true, permanent: true, fullScreen: isMobile },
        { fromCategory: id },
      )
    else openModal(ModalTypes.chatRoomCreator, { title }, { isDM: creationType === 'directMessage' })
  }
  return (
    <ShowHideWrapper id={`sidebar-create-${creationType}`} variant="inner">
      <Icon
        icon={faCirclePlus}
        className="menu-icon"
        label={`${title}: ${value}`}
        tabIndex={tabIndex}
        onClick={handleClick}
      />
    </ShowHideWrapper>
  )
}
