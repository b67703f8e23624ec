/*
 * Lists the folders of a room as links and puts off reading them until the list is near the
 * window. `Folders` asks Apollo's cache once whether the room is held; if so, or as soon as the
 * place is near, it mounts `RoomFolders`, whose `useRoom` gets the data. The same loader stands
 * before that and while the room loads, so the switch between the two doesn't show.
 */
import { useApolloClient } from '@apollo/client/react'
import { faFolder } from '@fortawesome/free-solid-svg-icons/faFolder'
import { Icon } from 'kits/icons/iconIndex'
import { ContentLoader } from 'kits/loaders/loaderIndex'
import { useIsNear } from 'kits/react-tools/useIsNear'
import { fadingIn } from 'kits/settings-theme/FadeIn'
import { readableInk, styled, T6 } from 'kits/settings-theme/themeIndex'
import { useRef, useState } from 'react'
import { Link } from 'react-router'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import { GET_ROOM_WITHOUT_MEMBERS } from '~/graphql/gql/src/rooms/query/getRoomWithoutMembers'
import { type RoomFolder, useRoom } from '~/graphql/hooks/rooms/query/useRoom'

const List = styled('ul')(({ theme }) => ({
  margin: 0,
  padding: '0.25rem 0',
  borderTop: `1px solid ${theme.color.neutral[100]}`,
  listStyle: 'none',
  ...fadingIn,
}))
const Row = styled(Link)(({ theme }) => ({
  display: 'flex',
  alignItems: 'center',
  minHeight: '2.5rem',
  padding: '0 1rem 0 0.5rem',
  color: theme.color.neutral[600],
  textDecoration: 'none',
  overflowWrap: 'anywhere',
  transition: 'background-color 150ms',
  '& > .icon': { color: readableInk(theme.color.primary, theme) },
  '@media (hover: hover)': { '&:hover': { background: theme.color.neutral[50] } },
  '&:focus-visible': { outlineOffset: -2 },
}))
const Padded = styled('div')({ padding: '0 1rem 1rem' })
const loader = (
  <Padded>
    <ContentLoader width="100%" height="2rem" />
  </Padded>
)

const Folder = ({ roomId, folder }: { roomId: number; folder: RoomFolder }) => (
  <li>
    <Row to={`/rooms/${roomId}?folder=${folder.id}`}>
      <Icon icon={faFolder} />
      <T6>{folder.name}</T6>
    </Row>
  </li>
)

function RoomFolders({ roomId }: { roomId: number }) {
  const { data: room, loading, error, refetch } = useRoom({ roomId })
  // Folders at hand win over an error, so a list that has been read stays when a later read fails.
  // An empty list goes on to the checks below.
  if (room.folders?.length)
    return (
      <List>
        {room.folders.map((folder) => (
          <Folder key={folder.id} roomId={roomId} folder={folder} />
        ))}
      </List>
    )
  if (error)
    return (
      <Padded>
        <ReadFailure error={error} onRetry={refetch} />
      </Padded>
    )
  // Gives `false` once a read has ended without folders or error, and React draws nothing for it.
  return loading && loader
}

/**
 * The folders of the room that a link of the menu leads to. There may be many: they are read near the window.
 * What is at hand stands there at once, so that who comes back finds the tiles in their places.
 */
export function Folders({ id }: { id: string }) {
  // Drops the one character before the number: "x12" gives 12.
  const roomId = Number.parseInt(id.slice(1), 10)
  const client = useApolloClient()
  // `readQuery` looks only into the cache and sends no request; it gives null unless the whole
  // query can be answered from there. The initializer runs on the first render only, so what the
  // cache gets later doesn't change `isHeld`.
  const [isHeld] = useState(() => !!client.readQuery({ query: GET_ROOM_WITHOUT_MEMBERS, variables: { roomId } }))
  const place = useRef<HTMLDivElement>(null)
  const isNear = useIsNear(place)
  return <div ref={place}>{isHeld || isNear ? <RoomFolders roomId={roomId} /> : loader}</div>
}
