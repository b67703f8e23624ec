/*
 * Computes the next state of a post being written from an action, leaving the previous state
 * object untouched. The state starts with the saved post's room and id but empty content, since
 * content holds only changes. Later actions replace ids and recipients, merge into the content, or
 * clear it. `findChanges` builds the same start to test one part at a time.
 */
import type { FormEntry, PostContent, PostState, SavedPost } from './types'

export const ActionTypes = {
  setPostId: 0,
  setRoomId: 1,
  setFolderId: 2,
  setRoomAndFolderIds: 3,
  setFormId: 4,
  setFolderAndFormIds: 5,
  setRecipientUserIds: 6,
  setRecipientEmails: 7,
  setEventPostId: 8,
  updateContent: 9,
  updateForm: 10,
  resetContent: 11,
  resetPostState: 12,
} as const

type Id = number | null
export type Action =
  | { type: typeof ActionTypes.setPostId; postId: Id }
  | { type: typeof ActionTypes.setRoomId; roomId: Id }
  | { type: typeof ActionTypes.setFolderId; folderId: Id }
  | { type: typeof ActionTypes.setRoomAndFolderIds; roomId: Id; folderId: Id }
  | { type: typeof ActionTypes.setFormId; formId: Id }
  | { type: typeof ActionTypes.setFolderAndFormIds; folderId: Id; formId: Id }
  | { type: typeof ActionTypes.setRecipientUserIds; recipientUserIds: number[] }
  | { type: typeof ActionTypes.setRecipientEmails; recipientEmails: string[] }
  | { type: typeof ActionTypes.setEventPostId; eventPostId: number | undefined }
  | { type: typeof ActionTypes.updateContent; contentUpdates: PostContent }
  | { type: typeof ActionTypes.updateForm; formUpdates: Record<string, FormEntry> }
  | { type: typeof ActionTypes.resetContent }
  | { type: typeof ActionTypes.resetPostState }

export const DEFAULT_INITIAL_STATE: PostState = {
  roomId: null,
  formId: null,
  folderId: null,
  postId: null,
  content: {},
}

/**
 * Folder and form stay null even for a saved post; without one, all ids are null.
 */
export const getInitialState = (saved: SavedPost | null): PostState => ({
  ...DEFAULT_INITIAL_STATE,
  roomId: saved?.room?.id ?? null,
  postId: saved?.id ?? null,
})

export function reducer(state: PostState, action: Action): PostState {
  switch (action.type) {
    // Room 5 chosen again returns the same object and keeps the folder; null clears folder and
    // form even if no room was set.
    case ActionTypes.setRoomId:
      // another room has other folders
      return action.roomId && action.roomId === state.roomId
        ? state
        : { ...state, roomId: action.roomId, folderId: null, formId: null }
    case ActionTypes.setPostId:
    case ActionTypes.setFolderId:
    case ActionTypes.setRoomAndFolderIds:
    case ActionTypes.setFormId:
    case ActionTypes.setFolderAndFormIds:
    case ActionTypes.setRecipientUserIds:
    case ActionTypes.setRecipientEmails:
    case ActionTypes.setEventPostId: {
      // Without `type`, the rest goes into the state as it is, so an action's keys must be named
      // like the state's fields.
      const { type, ...change } = action
      return { ...state, ...change }
    }
    // Merges one level deep: a `form` in the updates replaces all entries. With `a` entered, `b`
    // sent here leaves only `b`, while `updateForm` keeps both.
    case ActionTypes.updateContent:
      return { ...state, content: { ...state.content, ...action.contentUpdates } }
    case ActionTypes.updateForm:
      return { ...state, content: { ...state.content, form: { ...state.content.form, ...action.formUpdates } } }
    case ActionTypes.resetContent:
      return { ...state, content: {} }
    // Leaves out `...state`, so recipients and `eventPostId` go too; `resetContent` keeps them.
    case ActionTypes.resetPostState:
      return { roomId: null, folderId: null, formId: null, postId: null, content: {} }
    default:
      throw new Error(`Unknown action ${(action as { type: number }).type}`)
  }
}
