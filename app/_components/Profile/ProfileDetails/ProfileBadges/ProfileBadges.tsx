import { styled, T4 } from 'kits/settings-theme/themeIndex'
import { useId } from 'react'
import { Card } from '~/_components/FormElements/Card'
import { Translate } from '~/_translate/Translate'
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { useScrollToBadgesContext } from '../ScrollToBadgesContext'
import { AddBadgeButton } from './AddBadgeButton'
import { ProfileBadge } from './ProfileBadge'

/** It stays where the first badge comes and the last one goes, and the focus with it; then there is no card to see. */
const Section = styled(Card)({
  '&:not([role])': { padding: 0, background: 'none', boxShadow: 'none' },
  '&:empty': { display: 'none' },
})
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
  const group = held.length > 0 && { role: 'group', 'aria-labelledby': titleId }
  return (
    <Section ref={scrollTarget} tabIndex={-1} {...group}>
      {group && (
        <>
          <T4 as="h2" id={titleId}>
            <Translate id="badges" />
          </T4>
          <List>
            {held.map(({ id, badge, showInProfile }) => (
              <ProfileBadge key={id} badge={badge!} showInProfile={!!showInProfile} userId={userId} />
            ))}
          </List>
        </>
      )}
      <AddBadgeButton userId={userId} />
    </Section>
  )
}
