/*
 * An icon button whose label is the title of the dialog that it opens. It is one of the two
 * actions in the head of a dashboard.
 */
import { faUserCheck } from '@fortawesome/free-solid-svg-icons/faUserCheck'
import { Icon } from 'kits/icons/iconIndex'
import { useOwnedModal } from '~/_components/Modals/ModalOwner'
import { ModalTypes } from '~/_components/Modals/useModal'
import type { DashboardProps, Management } from './DashboardSettings'

/** Opens the dialog in which members are answered for. */
export function ManageButton({ management, ...answers }: DashboardProps & { management: Management }) {
  const { openModal } = useOwnedModal()
  // Both sets of props become one flat object for the dialog. The answers come last, so postId,
  // options and defaultOption would win over settings of the same name.
  const open = () =>
    openModal(ModalTypes.manageViewerInput, { secondary: true, noPadding: true }, { ...management, ...answers })
  return <Icon icon={faUserCheck} label={management.title} onClick={open} />
}
