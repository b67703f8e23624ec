import { styled, T4 } from 'kits/settings-theme/themeIndex'
import { useId } from 'react'
import { Card } from '~/_components/FormElements/Card'
import { Translate } from '~/_translate/Translate'
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { useScrollToBadgesContext } from '../ScrollToBadgesContext'
import { AddBadgeButton } from './AddBadgeButton'
import { ProfileBadge } from './ProfileBadge'

const List = styled('ul')({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.5rem',
  margin: 0,
  padding: 0,
  listStyle: 'none',
})

interface ProfileBadgesProps {
  badges: NonNullable<MemberProfile['badges']>
  userId: number
}

/** The badges that a member holds, also those that the picture doesn't show. */
export function ProfileBadges({ badges, userId }: ProfileBadgesProps) {
  const scrollTarget = useScrollToBadgesContext()?.ref
  const titleId = useId()
  const held = badges.filter(({ deleted, badge }) => !deleted && badge)
  if (!held.length) return <AddBadgeButton userId={userId} />
  return (
    <Card ref={scrollTarget} role="group" aria-labelledby={titleId}>
      <T4 as="h2" id={titleId}>
        <Translate id="badges" />
      </T4>
      <List tabIndex={-1}>
        {held.map(({ id, badge, showInProfile }) => (
          <ProfileBadge key={id} badge={badge!} showInProfile={!!showInProfile} userId={userId} />
        ))}
      </List>
      <AddBadgeButton userId={userId} />
    </Card>
  )
}
