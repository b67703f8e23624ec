import type { PostState, SavedPost } from './types'

/** A post that somebody else has moved isn't moved back by an edit that is about something else. */
export function followPlace(state: PostState, before: SavedPost | null, now: SavedPost | null): PostState {
  if (now?.deleted) return state // its room may have gone with it, and that is no move
  const isUntouched =
    state.roomId === (before?.room?.id ?? null) && (!state.folderId || state.folderId === before?.folder?.id)
  const hasMoved = before?.room?.id !== now?.room?.id || before?.folder?.id !== now?.folder?.id
  if (!isUntouched || !hasMoved) return state
  // the fields of the same form stay on the screen, and somebody may be typing there
  const formId = before?.form?.id === now?.form?.id ? state.formId : null
  return { ...state, roomId: now?.room?.id ?? null, folderId: null, formId }
}
