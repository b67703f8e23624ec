/*
 * Lists the owners of the open room from its context, each as a row with a picture that links to
 * the member's route, and tells the section when there are none.
 */
import { generatePath } from 'react-router'
import { RoomEditorSection } from '~/_components/Room/OpenRoom/RoomEditorContext'
import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { ProfileIcon } from '~/_components/User'
import { routes } from '~/navigation/routes'
import { LinkRow } from './LinkRow'
import { RowsCard, Section } from './Section'

/** Who owns the room. Each leads to the members' list, narrowed to them. */
export function Admins() {
  // `URLSearchParams` encodes the alias, so `a&b` stays one value as `q=a%26b`, and a missing
  // alias gives `q=`. An empty display name also falls back to the alias.
  const { admins, roomId } = useRoomPostListContext()
  return (
    <Section labelId="loop_owners" sectionToEdit={RoomEditorSection.owners} isEmpty={!admins.length}>
      <RowsCard>
        {admins.map(({ id, displayName, alias, avatarSrc }) => (
          <li key={id}>
            <LinkRow
              to={`${generatePath(routes.roomMember, { roomId, userId: `${id}` })}?${new URLSearchParams({ q: alias ?? '' })}`}
              iconComponent={<ProfileIcon user={{ id, displayName, alias, avatarSrc }} size={25} />}
            >
              {displayName || alias}
            </LinkRow>
          </li>
        ))}
      </RowsCard>
    </Section>
  )
}
