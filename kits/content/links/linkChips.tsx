/*
 * Finds the name of the page that an address leads to and hands it to `InternalLinkChip`. The
 * exported chips first turn the id from the address into a number; if that works they render an
 * inner component that calls the context's hook, otherwise a chip without a lookup. The split is
 * needed because hooks can't be called conditionally.
 */
import { Loader } from 'kits/loaders/loaderIndex'
import { useText } from 'kits/settings-theme/failureText'
import { decodeReferences } from '../decodeReferences'
import { useHTMLContentContext } from '../HTMLContentContext'
import { InternalLinkChip, type InternalLinkChipProps } from './InternalLinkChip'
import type { FolderLinkId } from './resolveLink'

/**
 * `text` and `loading` are left out because the chips here work them out themselves.
 */
type LinkChipProps<Id = string> = Omit<InternalLinkChipProps, 'text' | 'loading'> & { id: Id; queryString: string }
type NamedChipProps = LinkChipProps<number>

/** Asks only for what can exist: "/rooms/new" is an address, but no room. */
const readId = (id: string) => {
  // `parseInt` stops at the first sign that isn't a digit, so "12-harbour" gives 12. "new" gives
  // NaN, which fails the comparison below just as 0 does.
  const number = Number.parseInt(id, 10)
  return number > 0 ? number : undefined
}

function NamedRoom({ id, ...link }: NamedChipProps) {
  const { loading, data } = useHTMLContentContext().useRoomHook({ roomId: id })
  return <InternalLinkChip {...link} text={data?.name} loading={loading} />
}

export function RoomLinkChip({ id, ...link }: LinkChipProps) {
  const roomId = readId(id)
  return roomId ? <NamedRoom {...link} id={roomId} /> : <InternalLinkChip {...link} />
}

function NamedPost({ id, ...link }: NamedChipProps) {
  const { loading, data } = useHTMLContentContext().usePostHook({ postId: id })
  const isOnItsWay = useText('loading_post', 'Loading post...')
  if (loading) return <Loader size={25} isRelative noPadding text={isOnItsWay} style={{ display: 'inline-flex' }} />
  // Titles are stored with character references: "Ropes &amp; <knots>" shows as "Ropes & <knots>".
  // Without a title the text is empty and the chip shows the path.
  return <InternalLinkChip {...link} text={decodeReferences(data?.content?.title ?? '')} />
}

export function PostLinkChip({ id, ...link }: LinkChipProps) {
  const postId = readId(id)
  return postId ? <NamedPost {...link} id={postId} /> : <InternalLinkChip {...link} />
}

function NamedFolder({ id, folderId, ...link }: NamedChipProps & { folderId: number }) {
  const { data } = useHTMLContentContext().useRoomHook({ roomId: id })
  const folder = data?.folders?.find((each) => each.id === folderId)
  // The whole address stands in while the room is loading, and also when it has no such folder or
  // the folder's name is empty.
  return <InternalLinkChip {...link} text={folder?.name || link.pathName + link.queryString} />
}

export function FolderLinkChip({ id, ...link }: LinkChipProps<FolderLinkId>) {
  const roomId = readId(id.roomId)
  const folderId = readId(id.folderId)
  // Folders are found through their room, so both ids are needed. "/?folder=7" has an empty room
  // id and shows as its address.
  if (roomId && folderId) return <NamedFolder {...link} id={roomId} folderId={folderId} />
  return <InternalLinkChip {...link} text={link.pathName + link.queryString} />
}

/** By the kind of page that an address names; addresses of long ago call rooms "loops". */
export const internalLinkChipMap = {
  rooms: RoomLinkChip,
  loops: RoomLinkChip,
  posts: PostLinkChip,
  folders: FolderLinkChip,
}
