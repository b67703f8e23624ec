/*
 * Puts a question in a modal and turns the button pressed into a promise of a boolean, true only
 * for making another post. Going to the released post takes one of two ways: a scheduled one
 * becomes a draft again in the same drawer, a published one is opened with the words handed over
 * to it. `isAsking` covers the time from the question until the promise settles.
 */
import type { Store } from 'kits/react-tools/createStore'
import { handOver } from 'kits/session-native/luggage'
import { useEffect, useRef, useState } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { PhraseError } from '~/_translate/PhraseError'
import { Translate } from '~/_translate/Translate'
import type { Phrase } from '~/_translate/useTranslate'
import type { PostContextState } from './PostContext/PostContextState'
import type { SavedPost } from './PostContext/types'
import { editOf, toEdit } from './PostContext/unsentPost'
import { useBackToDraft } from './useBackToDraft'
import { useShowReleased } from './useShowReleased'

const out = (
  <Translate
    id="post_is_out_without_words"
    defaultText="This post is out already, without what you have written here since."
  />
)
const scheduled = (
  <Translate
    id="post_is_scheduled_without_words"
    defaultText="This post is scheduled already, without what you have written here since. If you edit it, it is a draft again."
  />
)

/**
 * Asks what becomes of the words in the drawer when their post has been published or scheduled elsewhere; `newPost` names
 * the button that makes another one of them. True: it was pressed. Else they stay, or go along to the post.
 */
export function useReleasedQuestion(post: Pick<Store<PostContextState>, 'get'>, newPost: Phrase) {
  const { openModal } = useModal()
  const { makeDraft } = useBackToDraft(post)
  const showReleased = useShowReleased()
  const [isAsking, setIsAsking] = useState(false)
  /** Who leaves the drawer answers no more. */
  const takeBack = useRef(() => {})
  // Reads the ref at unmount, not at mount, and so closes the latest question; with none asked it
  // does nothing.
  useEffect(() => () => takeBack.current(), [])

  const editThere = async (released: SavedPost) => {
    const { drafts, lookUp } = post.get()
    // The words stay in the drawer here. The schedule has to be cancelled before `lookUp`, which
    // would otherwise still find the post scheduled.
    if (released.scheduledDraft) {
      await makeDraft()
      return lookUp()
    }
    // Comes before the drafts are stopped and the drawer closes: if the words can't be kept, the
    // throw leaves them where they are.
    if (!handOver(editOf(released.id), toEdit(post.get())))
      throw new PhraseError('words_not_kept', 'Your browser can’t keep your words. Please copy them first.')
    drafts.stop()
    await showReleased(released, post.get())
  }

  const ask = (released: SavedPost) =>
    new Promise<boolean>((resolve) => {
      const close = openModal(
        ModalTypes.confirmAction,
        { permanent: true, hideCloseButton: true },
        {
          message: released.scheduledDraft ? scheduled : out,
          confirmButtonText: <Translate id="edit_that_post" defaultText="Edit that post" />,
          // Resolves only after the way to the post has succeeded. If `editThere` throws, the
          // promise stays open and `isAsking` stays true until another button or leaving the
          // drawer settles it.
          async confirmAction() {
            await editThere(released)
            resolve(false)
          },
          thirdButtonText: <Translate {...newPost} />,
          thirdAction() {
            close()
            // Detached before the promise resolves, so that whoever awaits true goes on with a
            // post no longer tied to the released one.
            post.get().detachFromSaved()
            resolve(true)
          },
          cancelAction: () => resolve(false),
        },
      )
      // After an answer has been given, the `resolve` in here has no effect, since a promise
      // settles once.
      takeBack.current = () => {
        close()
        resolve(false)
      }
    })
  const askAboutWords = async (released: SavedPost) => {
    setIsAsking(true)
    return ask(released).finally(() => setIsAsking(false))
  }
  return { askAboutWords, isAsking }
}
