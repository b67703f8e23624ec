import { pick, uniq } from 'es-toolkit'
import { getWaitingNames, type Parcel, peek } from 'kits/session-native/luggage'
import type { PostChanges } from './createDelivery'
import { isOpenDraft } from './draftStates'
import type { PostContextState } from './PostContextState'
import { EventEditMode, ModeTypes, type PostContent, type SavedPost } from './types'

/** What a post needs to be written on in a page that is loaded anew. Of a saved one, only what the server doesn't have. */
export interface UnsentPost
  extends Pick<
      PostContextState,
      'isPrivate' | 'chosenEntities' | 'notificationOption' | 'eventEditMode' | 'unanswered'
    >,
    Partial<Pick<PostContextState, 'goingOut' | 'missingFiles' | 'preFilledPost'>> {
  postId?: number
  /** It may be a draft on the server already. */
  sentDraft?: PostChanges
  state: Partial<PostContextState['state']>
  hasLostPlace?: boolean
  /** What the changes started from. Others may have changed the same until the member is back. */
  start?: SavedPost
  /** Of a draft: what has left last. The server may have taken it since. */
  sent?: PostContent
}

const IN_DRAWER = 'new-post'
/** For a post in the drawer. Each waits under a name of its own: the next session may end over another one. */
export const nameDrawerPost = () => `${IN_DRAWER}-${crypto.randomUUID()}`
/** Where the drawer opens with it. */
export const drawerPathOf = (name: string) => `/posts?status=draft#${name}`
/** A published post that is edited where it is read. */
export const editOf = (postId: number) => `edit-of-post-${postId}`

export interface LeftPost {
  name: string
  unsent: UnsentPost
}
/** What waits of posts in the drawer, the latest last. */
export const findLeftPosts = (): LeftPost[] =>
  getWaitingNames()
    .filter((name) => name.startsWith(IN_DRAWER))
    .map((name) => ({ name, unsent: peek<UnsentPost>(name)! }))

function toUnsent(post: PostContextState): UnsentPost {
  const { saved, state, unanswered = post.goingOut?.sent, getUnsent, getSentDraft, getEditStart, getEditSent } = post
  // What somebody has published meanwhile takes no more words.
  const isGone = post.mode === ModeTypes.add && !unanswered && !isOpenDraft(saved)
  return {
    postId: isGone ? undefined : saved?.id,
    state: { ...(isGone && state), ...getUnsent() },
    ...(saved && !isGone && { start: getEditStart(), sent: getEditSent() }),
    ...(!saved && { sentDraft: getSentDraft(), preFilledPost: post.preFilledPost }), // it has the names of recipients
    unanswered,
    ...pick(post, ['isPrivate', 'hasLostPlace', 'chosenEntities', 'notificationOption', 'eventEditMode']),
  }
}

/** What a draft has that its post lacks, which others or another device have published: it goes on as an edit of that. */
export const toEdit = (post: PostContextState): UnsentPost => ({
  state: { content: post.getUnsent().content },
  start: post.getEditStart(),
  ...pick(post, ['isPrivate', 'chosenEntities', 'notificationOption']),
  eventEditMode: EventEditMode.only_one,
})

/** For a member whose session has ended. Of files that are still on their way, only the names can go along. */
export function packPost(post: PostContextState, name: string, path?: string): Parcel {
  const missingFiles = uniq([...post.missingFiles, ...post.pendingFiles])
  const { saved, isPostEdited, unanswered, goingOut, isSavingChapters } = post
  const isToGoOut = !!goingOut || isSavingChapters // who publishes has these saved first
  const isSaved = isOpenDraft(saved) && !isPostEdited && !missingFiles.length && !unanswered && !isToGoOut
  const content: UnsentPost = { ...toUnsent(post), missingFiles, goingOut: isToGoOut ? {} : undefined }
  return { name, content, path, isSaved }
}

/** Of the files themselves, which can't: the browser asks before the page leaves them. A photo may exist nowhere else. */
export const packFiles = ({ pendingFiles }: PostContextState, name: string): Parcel[] =>
  pendingFiles.length ? [{ name: `files of ${name}` }] : []
