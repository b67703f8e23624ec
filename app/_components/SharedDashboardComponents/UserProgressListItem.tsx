/*
 * Shows a member's row: avatar, name, a button to write to them and their progress, with a footer
 * on request. Figures that are missing count as 0.
 */
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useId } from 'react'
import { Footer, type FooterProps } from '~/_components/ListItems/Base/Footer/Footer'
import { type AvatarUser, UserAvatar } from '~/_components/User'
import { ListItem } from '~/navigation/SplitPane'
import { MessageButton } from './MessageButton'
import { ProgressRow } from './ProgressRow'

interface UserProgressListItemProps {
  user: AvatarUser & { id: number }
  progress: { total?: number; completed?: number; labelId?: string }
  footer?: FooterProps
  /**
   * A `footer` that is passed without this is not drawn.
   */
  showFooter?: boolean
}

/** A member and how far they are. */
export function UserProgressListItem({
  user,
  progress: { total = 0, completed = 0, labelId = '' },
  footer,
  showFooter = false,
}: UserProgressListItemProps) {
  const { cdn_url: cdnUrl = '' } = useAppSettings()
  // Goes to both the title and the footer, so that the footer can refer to the member's name;
  // `useId` keeps it distinct in each row.
  const nameId = useId()
  return (
    <ListItem border>
      <ProgressRow
        cover={<UserAvatar user={user} size={64} cdnUrl={cdnUrl} />}
        name={user.displayName}
        nameId={nameId}
        action={<MessageButton user={user} />}
        {...{ completed, total, labelId }}
      />
      {showFooter && <Footer rowNameId={nameId} {...footer} />}
    </ListItem>
  )
}
