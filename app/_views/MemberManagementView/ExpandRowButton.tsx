import { ExpandButton } from '~/_components/DataGrid/ExpandButton'
import { useOpenUserProfileModal } from '~/_components/Modals/useOpenUserProfileModal'
import { useTranslate } from '~/_translate/useTranslate'

interface ExpandRowButtonProps {
  userId: number
  /** Whom the row is about, as it says. */
  name: string | null
  tabIndex: 0 | -1
}

/** Shows the profile of the member whom a row is about. */
export function ExpandRowButton({ userId, name, tabIndex }: ExpandRowButtonProps) {
  const { openUserProfileModal } = useOpenUserProfileModal()
  const label = `${useTranslate({ id: 'open_profile', defaultText: 'Open profile' })}: ${name}`
  return <ExpandButton label={label} tabIndex={tabIndex} onClick={() => openUserProfileModal({ userId })} />
}
