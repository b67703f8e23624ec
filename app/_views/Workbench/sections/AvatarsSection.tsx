/*
 * Draws avatars in their variants: with and without picture, badges, border and online status, in
 * several sizes. Made-up users stand beside the member who is signed in, whose avatars appear once
 * the user query has data. A button adds a thousand live icons, to see how the page copes with
 * many at once.
 */
import { Button } from 'kits/buttons/buttonIndex'
import type { BadgeAward } from 'kits/content/BadgeRing'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { LiveProfileIcon, ProfileIcon, UserAvatar } from '~/_components/User'
import { statusToIconMap } from '~/_components/User/presence'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { Section } from '../Section'

const Row = styled('div')({ display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: '0.75rem' })
/**
 * Scrolls within itself, so that a thousand icons don't stretch the page.
 */
const Crowd = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: '0.25rem',
  maxHeight: '12rem',
  overflowY: 'auto',
})

const glyphs = ['faAnchor', 'faShip', 'faFish', 'faStar', 'faHeart', 'faLeaf', 'faBell', 'faCog', 'faGlobe']
/**
 * The id is the index in the array, which the section relies on when it looks up a pressed badge
 * by its id. The name drops the "fa" prefix: "faAnchor" becomes "Badge Anchor".
 */
const badges = glyphs.map(
  (name, id): BadgeAward => ({
    id,
    showInProfile: true,
    badge: {
      name: `Badge ${name.slice(2)}`,
      description: '<p>For <b>good</b> seamanship</p>',
      svgIcon: { name, type: 'solid', color: '#ffffff', backgroundColor: '#1d6b5f' },
      meta: { profileHighlight: true, profileHighlightColor: '#f2a93b' },
    },
  }),
)
/**
 * The initials run through the alphabet and start over: id 0 gives "A Crew", id 25 "Z Crew" and id
 * 26 "A Crew" again. The ids stay distinct and serve as keys.
 */
const crowd = Array.from({ length: 1000 }, (_, id) => ({
  id,
  displayName: `${String.fromCharCode(65 + (id % 26))} Crew`,
}))

export function AvatarsSection() {
  const { cdn_url: cdnUrl = '' } = useAppSettings()
  // Undefined until loaded. Avatars that need the member wait for it, while the large one with
  // badges is drawn at once, since spreading undefined adds nothing.
  const { data: me } = useUser()
  // Undefined means that none has been pressed. It has to be compared as such, because the first
  // badge has the id 0, which is falsy.
  const [clicked, setClicked] = useState<number>()
  // Off at first, so the cost of drawing the crowd comes only with the press. Pressing again
  // removes it.
  const [hasCrowd, setCrowd] = useState(false)
  // The rows of statuses are made from the keys of statusToIconMap, so a status added there
  // appears here by itself. The first of them also tries the status "unknown".
  return (
    <Section title="Avatars">
      <Row>
        {me && <UserAvatar user={me} cdnUrl={cdnUrl} borderColor="#f2a93b" />}
        <UserAvatar user={{ displayName: 'Dina Berg', badges }} cdnUrl={cdnUrl} />
        <UserAvatar user={{ displayName: 'Bea Maria von der Heide', avatarSrc: 'data:,' }} cdnUrl={cdnUrl} />
        <UserAvatar user={{ alias: 'mo' }} size={24} cdnUrl={cdnUrl} />
      </Row>
      <Row style={{ padding: '1.5rem' }}>
        <UserAvatar
          user={{ ...me, badges }}
          size={80}
          cdnUrl={cdnUrl}
          badgesSettings={{ unlimited: true }}
          onBadgeClick={setClicked}
        />
        <T6 as="output" style={{ marginLeft: '1.5rem' }}>
          {clicked === undefined ? 'Press a badge' : `Pressed ${badges[clicked]?.badge?.name}`}
        </T6>
      </Row>
      <Row>
        {[...statusToIconMap.keys(), 'unknown'].map((status) => (
          <ProfileIcon key={status} user={{ displayName: status }} showOnlineStatus userActivity={{ status }} />
        ))}
        <ProfileIcon user={{ displayName: 'Online' }} showOnlineStatus isOnline />
        <ProfileIcon
          user={{ displayName: 'Eva with badge', badges }}
          showOnlineStatus
          userActivity={{ status: 'online' }}
        />
      </Row>
      <Row>
        {me && <LiveProfileIcon user={me} size={80} />}
        {[...statusToIconMap.keys()].map((status) => (
          <ProfileIcon
            key={status}
            user={{ displayName: status }}
            size={64}
            showOnlineStatus
            userActivity={{ status }}
          />
        ))}
      </Row>
      <Button text="Draw 1,000 members" secondary width="fit-content" onClick={() => setCrowd(!hasCrowd)} />
      {hasCrowd && (
        <Crowd>
          {crowd.map((user) => (
            <LiveProfileIcon key={user.id} user={user} />
          ))}
        </Crowd>
      )}
    </Section>
  )
}
