import type { PostContextState } from './PostContextState'

/** As long as no other place was chosen, the post keeps its own: without a folder the server would look for one. */
export function getPlace({ state, saved }: Pick<PostContextState, 'state' | 'saved'>) {
  const { roomId, folderId } = state
  return { roomId, folderId: folderId ?? (roomId && roomId === saved?.room?.id ? saved.folder?.id : null) }
}
