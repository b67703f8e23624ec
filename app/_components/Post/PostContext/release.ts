import type { Store } from 'kits/react-tools/createStore'
import { copyAtOnce } from 'kits/session-native/hiddenPage'
import { PhraseError } from '~/_translate/PhraseError'
import { isClearRefusal } from '~/graphql/client/failurePhrase'
import { isAnswer } from '~/graphql/polyfill/untilAnswered'
import { isOpenDraft, isReleased } from './draftStates'
import type { PostContextState } from './PostContextState'
import type { SavedPost } from './types'

type Post = Pick<Store<PostContextState>, 'get' | 'set'>

const noContent = new PhraseError(
  'post_without_draft',
  'Error creating post draft. Please verify that post has any content.',
)
const needsPlace = new PhraseError('post_needs_folder', 'Choose a room and a folder first: the post appears there.')
/** Nothing goes out that nobody has seen here. */
const changedElsewhere = new PhraseError(
  'draft_changed_elsewhere',
  'This draft was changed at another device in the meantime. Have a look at it, then try again.',
)

export const isObstacle = (failure: unknown) =>
  [noContent, needsPlace, changedElsewhere].includes(failure as PhraseError)

function checkPlace({ get }: Pick<Post, 'get'>) {
  const { isPrivate, state, saved } = get()
  if (!isPrivate && !state.folderId && !saved?.room) throw needsPlace // it was deleted
}

/** The post, if it is out or scheduled with all that stands here. After a lost answer the server is asked first. */
export async function findReleased({ get }: Pick<Post, 'get'>) {
  if (get().unanswered) await get().lookUp()
  const { saved, isPostEdited } = get()
  return saved && isReleased(saved) && !isPostEdited ? saved : undefined
}

/**
 * For all that follows on a press that publishes or schedules the post: the server has its words already, but if the page ends
 * meanwhile, the next one opens it again. Else its author would take it for published.
 */
export async function whileGoingOut<Result>({ set }: Post, work: () => Promise<Result>) {
  set({ goingOut: {} })
  copyAtOnce()
  try {
    return await work()
  } finally {
    set({ goingOut: undefined })
  }
}

interface Release {
  /** Reads the draft, and says whether it can go out. */
  check: () => Promise<boolean>
  send: (postId: number) => Promise<SavedPost>
  /** Whether a post that is out or scheduled already is what the member wants. */
  isMeant: (released: SavedPost) => boolean
  /** Asks what becomes of words that a released post lacks. False: they don't go out now. */
  mayBeNewPost: (released: SavedPost) => Promise<boolean>
}

/**
 * Publishes or schedules the post, unless that has been done: an earlier answer may have got lost, as this one may. Resolves
 * with nothing where the member has something to decide first.
 *
 * The words are saved before: a save is refused once the post is no draft any more, while `send` would let them take the
 * place of what another device has published.
 */
export async function release(post: Post, { check, send, isMeant, mayBeNewPost }: Release) {
  const findDone = async () => {
    const released = await findReleased(post)
    return released && isMeant(released) ? released : undefined
  }
  const sendOnce = async () => {
    const sent = { content: {} } // the draft has it
    const { goingOut } = post.get()
    post.set({ goingOut: { sent } })
    copyAtOnce()
    try {
      return await send(post.get().saved!.id)
    } catch (failure) {
      if (isClearRefusal(failure)) throw failure
      post.set({ unanswered: sent })
      const done = await findDone()
      if (done) return done
      throw failure
    } finally {
      post.set({ goingOut })
    }
  }
  const run = async (isSecondTry = false): Promise<SavedPost | undefined> => {
    const done = await findDone()
    if (done) return done
    const { saved, isPostEdited, clashes, detachFromSaved, saveDraft, lookUp } = post.get()
    if (clashes.length) return undefined
    if (saved?.deleted) detachFromSaved()
    else if (isReleased(saved) && isPostEdited && !(await mayBeNewPost(saved!))) return undefined
    checkPlace(post)
    if (post.get().hasNews) throw changedElsewhere
    let isSaved = false
    try {
      if (!isReleased(post.get().saved) && !(await saveDraft())) throw noContent
      isSaved = true
      if (post.get().hasNews) throw changedElsewhere
      return await sendOnce()
    } catch (failure) {
      // the draft may have the words all the same, and nothing has gone out
      const isSaveLost = !isSaved && !isAnswer(failure) && !isSecondTry
      if (failure === changedElsewhere || !(isOpenDraft(saved) || isSaveLost)) throw failure
      if (post.get().saved) await lookUp()
      if (isOpenDraft(post.get().saved) && !isSaveLost) throw failure
      return run(isSecondTry || isSaveLost) // or it was published or discarded elsewhere at the same time
    }
  }

  post.set({ hasNews: false })
  let released = await findDone()
  if (!released) {
    checkPlace(post)
    if (await check()) released = await run()
  }
  if (released) post.get().drafts.stop() // nothing is left to be saved, or to be asked about
  return released
}
