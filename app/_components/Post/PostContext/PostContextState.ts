import type { SaveQueue } from '~/_components/DraftSaving/saveQueue'
import type { FormDetails } from '~/graphql/hooks/forms/query/useForm'
import type { PostChanges } from './createDelivery'
import type { Action } from './reducer'
import type {
  ChosenEntities,
  EventEditMode,
  FormEntry,
  ModeTypes,
  NotificationType,
  notificationTypeMap,
  PostContent,
  PostState,
  PreFilledPost,
  SavedPost,
  ValidationError,
} from './types'
import type { UnsentPost } from './unsentPost'

/** Everything that the elements of a post know of it. The functions stay the same. */
export interface PostContextState {
  mode: ModeTypes
  setMode: (mode: ModeTypes) => void
  /** What was changed since the editor opened, and nothing else. */
  state: PostState
  /** Takes changes also after the screen has gone: fields report their last words then. */
  dispatch: (action: Action) => void
  /** Null until the post exists on the server. */
  saved: SavedPost | null
  /** Keeps the saved post's content as the member's own entries, and forgets the post: the next save makes a new one. */
  detachFromSaved: () => void
  /**
   * The post's room or folder was deleted, and its draft went along: until another place is chosen nothing keeps the words.
   */
  hasLostPlace: boolean
  /**
   * The saved post also after that: what is sent of people and files has no names in it. A draft's has the members and tags of
   * its earlier versions, too.
   */
  lastSaved: SavedPost | null
  /** What pickers have chosen, by field; the state only has what is sent of it. */
  chosenEntities: Record<string, ChosenEntities>
  setChosenEntities: (name: string, chosen: ChosenEntities) => void
  /** What fields start with by themselves. It is sent along, but is no change. */
  formDefaults: Record<string, FormEntry>
  setFormDefaults: (entries: Record<string, FormEntry>) => void
  /** The changes of the content, and what fields start with, as far as the member sees them in this post. */
  getEnteredContent: () => PostContent
  /**
   * Fields may still be at work on what was entered, such as a name whose answer is to come: ends with that, and fails where
   * one can't hand it over.
   */
  waitForFields: () => Promise<void>
  /** What the server doesn't have of that, and of the post's place and recipients, as far as it is known. */
  getUnsent: () => PostChanges
  /** The same, for who sends it: it stays unsent until a save of it has been answered, also if it is changed back. */
  startSending: () => PostChanges
  /** Whether the post, as it was read after an answer got lost, has what was sent. */
  hasArrived: (sent: PostChanges, now: SavedPost) => boolean
  /** What was sent when the post or its changes were to be published or scheduled, as long as nobody knows whether they were. */
  unanswered?: PostChanges
  /**
   * From the press that publishes or schedules the post until that has ended; `sent` once it is on its way. Where the page ended
   * before, the next ones go on with it until there is another press: their member may not have seen the draft yet.
   */
  goingOut?: { sent?: PostChanges }
  /** What was sent to become a draft, while nobody knows whether the server has it. */
  getSentDraft: () => PostChanges | undefined
  /** The draft may have been written on, published or deleted at another device: its author was away. */
  mayHaveChanged: () => boolean
  /** Takes the post as the server has it now, which also settles that; rejects while it can't be read. */
  lookUp: () => Promise<void>
  /**
   * Makes one of the changes here and of those that others have published since they began. `mayReplace` is asked where both
   * have changed the same parts, with the others' version; false after its no.
   */
  joinEdits: (mayReplace: (theirs: SavedPost, parts: string[]) => Promise<boolean>) => Promise<boolean>
  /** Parts of a draft that were changed here and elsewhere, each in its way. Nothing is sent until the member has decided. */
  clashes: readonly string[]
  /** Lets either what stands here take the place of the other version, or the other way round. */
  settleClashes: (areMineKept: boolean) => void
  /** The draft has got something from elsewhere. Who publishes takes it back first, and looks for it after each answer. */
  hasNews: boolean
  /** For who is `alone` with the draft: has the server get all that stands here. False where no draft can be made of it. */
  saveDraft: () => Promise<boolean>
  /** What the changes started from. */
  getEditStart: () => SavedPost
  /** What was sent of them last: that stands in no newer version as somebody else's. */
  getEditSent: () => PostContent
  /** Goes on with what was written before the member's last session ended. */
  takeUp: (unsent: UnsentPost) => void
  /** Of the form that the post has, or will have. */
  formId?: number | null
  /** The form of the post's fields, once it has been read. */
  form?: FormDetails | null
  /** Fields by name that have left it since, and are in `form` as long as the member's words stand in them. Never sent. */
  removedFields: readonly string[]
  preFilledPost?: PreFilledPost
  /** What differs from the saved post. */
  isPostEdited: boolean
  /** Of the caller's read of the post. */
  loading: boolean
  errorFetching?: unknown
  /** `isAsked`: by the member, who reads of any failure. */
  refetchPost: (isAsked?: boolean) => unknown
  isPrivate: boolean
  setIsPrivate: (isPrivate: boolean) => void
  /** Saves the draft; see its own comments. */
  drafts: SaveQueue
  savingDraft: boolean
  /** Of the last save that has ended; the next try may be under way. */
  errorSaving?: Error
  /** Names of the files that are still on their way to the server, or have failed. */
  pendingFiles: readonly string[]
  setPendingFiles: (names: readonly string[]) => void
  hasPendingUploads: boolean
  /** Names of those that were when the last page or session ended, and haven't been chosen again. */
  missingFiles: readonly string[]
  /** The changes of a published post are under way: what is typed now would get lost with the edit. */
  isSending: boolean
  setIsSending: (isSending: boolean) => void
  /** What saves the changed chapters of films, one entry each. They are no part of the post, but their editor goes with it. */
  unsavedChapters: readonly (() => Promise<boolean>)[]
  /** Returns what takes the entry back. */
  addUnsavedChapters: (save: () => Promise<boolean>) => () => void
  /**
   * False when some could not be saved, which the member has been told. The page is covered meanwhile: what is added then
   * would go with the editor.
   */
  saveChapters: () => Promise<boolean>
  isSavingChapters: boolean
  /** Takes the cover off as long as the member is being asked. */
  askUncovered: <Answer>(ask: () => Answer | Promise<Answer>) => Promise<Answer>
  openQuestions: number
  /** True when everything is filled in, also at another device; else the fields show what is missing. */
  validatePost: () => Promise<boolean>
  validationErrors: ValidationError[]
  /** Has the fields show what the server refused; false when no field on the screen is concerned. */
  translateAndSetValidationErrors: (failure: unknown) => boolean
  /** For the post's page: it is to show its top. */
  shouldScrollUp: boolean
  setShouldScrollUp: (shouldScrollUp: boolean) => void
  notificationOption: NotificationType
  setNotificationOption: (option: NotificationType) => void
  notifyPolicy: (typeof notificationTypeMap)[NotificationType]
  /** The member owns the post's room, or administers the tenant. */
  isAdmin: boolean
  isScheduledPost: boolean
  recurringEvent: { isRecurring: boolean; isLeading: boolean; isSplit: boolean; isProcessing: boolean }
  eventEditMode: EventEditMode
  setEventEditMode: (mode: EventEditMode) => void
  hideRoomInfo: boolean
}
