import type { PostState, SavedPost } from './types'

/** A post that somebody else has moved isn't moved back by an edit that is about something else. */
export function followPlace(state: PostState, before: SavedPost | null, now: SavedPost | null): PostState {
  const isUntouched =
    state.roomId === (before?.room?.id ?? null) && (!state.folderId || state.folderId === before?.folder?.id)
  const hasMoved = before?.room?.id !== now?.room?.id || before?.folder?.id !== now?.folder?.id
  return isUntouched && hasMoved ? { ...state, roomId: now?.room?.id ?? null, folderId: null, formId: null } : state
}
