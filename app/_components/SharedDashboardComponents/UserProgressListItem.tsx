import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { Footer, type FooterProps } from '~/_components/ListItems/Base/Footer/Footer'
import { Column, Title } from '~/_components/ListItems/Base/rowParts'
import { ProgressBar } from '~/_components/ProgressBar/ProgressBar'
import { type AvatarUser, UserAvatar } from '~/_components/User'
import { ListItem } from '~/navigation/SplitPane'

const Row = styled('div')({ display: 'flex', gap: '0.75rem', padding: '0.5rem' })

interface UserProgressListItemProps {
  user: AvatarUser & { id: number }
  progress: { total?: number; completed?: number; labelId?: string }
  footer?: FooterProps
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
  return (
    <ListItem border>
      <Row>
        <UserAvatar user={user} size={64} cdnUrl={cdnUrl} />
        <Column>
          <Title>{user.displayName}</Title>
          <ProgressBar {...{ completed, total, labelId }} padded />
        </Column>
      </Row>
      {showFooter && <Footer {...footer} />}
    </ListItem>
  )
}
