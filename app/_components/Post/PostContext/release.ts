import type { Store } from 'kits/react-tools/createStore'
import { PhraseError } from '~/_translate/PhraseError'
import { isRefusal } from '~/graphql/client/failurePhrase'
import type { PostChanges } from './createDelivery'
import { isReleased } from './draftStates'
import type { PostContextState } from './PostContextState'
import type { SavedPost } from './types'

const noDraft = new PhraseError('draft_is_gone', 'This is no longer a draft: it was published or deleted.')

/** The post, if it is out or scheduled with all that stands here. After a lost answer the server is asked first. */
export async function findReleased({ get }: Pick<Store<PostContextState>, 'get'>) {
  if (get().unanswered) await get().lookUp()
  const { saved, isPostEdited } = get()
  return saved && isReleased(saved) && !isPostEdited ? saved : undefined
}

/**
 * Publishes or schedules the post by `send`, unless that has been done: an earlier answer may have got lost, as this one
 * may. `isMeant` tells of a post that is out or scheduled whether that is what the member wants.
 */
export async function release(
  post: Pick<Store<PostContextState>, 'get' | 'set'>,
  send: (changes: PostChanges) => Promise<SavedPost>,
  isMeant: (released: SavedPost) => boolean,
): Promise<SavedPost> {
  const findDone = async () => {
    const released = await findReleased(post)
    return released && isMeant(released) ? released : undefined
  }
  const sendOnce = async () => {
    const changes = post.get().startSending()
    try {
      return await send(changes)
    } catch (failure) {
      if (isRefusal(failure)) throw failure
      post.set({ unanswered: changes })
      const done = await findDone()
      if (done) return done
      throw isReleased(post.get().saved) ? noDraft : failure // as it was written elsewhere
    }
  }
  const released = (await findDone()) ?? (await sendOnce())
  post.get().drafts.stop() // nothing is left to be saved, or to be asked about
  return released
}
