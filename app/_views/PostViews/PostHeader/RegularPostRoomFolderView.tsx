/*
 * Shows the place of a post as a room and a folder with an arrow between them, both of them links,
 * or hands over to the pickers outside the view mode. The folder's link is the room's path with a
 * query added: folder 3 gives the same path with ?folder=3.
 */
import { ContentLoader } from 'kits/loaders/loaderIndex'
import { readableInk, styled, T6 } from 'kits/settings-theme/themeIndex'
import { generatePath, Link } from 'react-router'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { routes } from '~/navigation/routes'
import { PostPlaceFields } from '../PostEditing/writtenParts'

const Line = styled(T6)(({ theme }) => ({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  columnGap: '0.5rem',
  minHeight: '1.25rem',
  color: readableInk(theme.color.primary, theme),
  overflowWrap: 'anywhere',
}))
const Place = styled(Link)({
  color: 'inherit',
  textDecoration: 'none',
  '&:hover': { textDecoration: 'underline' },
})

/** Where the post belongs: its room and folder, or the pickers of both. */
export function RegularPostRoomFolderView() {
  const { hasPost, room, folder, isRead } = usePostContextState(({ saved, mode }) => ({
    hasPost: !!saved,
    room: saved?.room,
    folder: saved?.folder,
    isRead: mode === ModeTypes.view,
  }))
  if (!isRead) return <PostPlaceFields />
  // The path without a room is never used, since both links below are drawn only where there is
  // one.
  const pathname = room ? generatePath(routes.room, { roomId: `${room.id}` }) : ''
  // Loaders stand in only until there is a post. For a saved post without a room or folder this is
  // false, which React draws as nothing, and the arrow remains.
  const placeholder = !hasPost && <ContentLoader height="0.875rem" width="6rem" />
  return (
    <Line as="div">
      {room ? <Place to={pathname}>{room.name}</Place> : placeholder}
      <span aria-hidden>&gt;</span>
      {room && folder ? <Place to={{ pathname, search: `?folder=${folder.id}` }}>{folder.name}</Place> : placeholder}
    </Line>
  )
}
