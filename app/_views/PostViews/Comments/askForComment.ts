import { createRefusal, inDoubt, isClearRefusal } from '~/graphql/client/failurePhrase'
import type { PostComment } from '~/graphql/hooks/posts/postsHooksIndex'
import type { createCommentDelivery } from './createCommentDelivery'
import type { CommentWritingServices } from './createCommentWriting'

/** A comment that is written, or was until its author went on to another one. */
export interface Written {
  /** Null: the server hadn't answered with one by then. */
  id: number | null
  parentId: number | null
  isDraft: boolean
  delivery: ReturnType<typeof createCommentDelivery>
}

type Services = () => Pick<CommentWritingServices, 'findComment' | 'readComment' | 'readDraft' | 'deleteComment'>

const idOf = ({ id, delivery }: Written) => id ?? delivery.getAnsweredId() ?? null

/** Finds out what has become of a comment whose answer got lost, or is still to come, and deletes it. */
export function askForComment(services: Services) {
  /** Whether the thread has it as it was sent to be published. */
  function isSentOut(written: Written) {
    const comment = services().findComment(idOf(written) ?? 0)
    return !!comment && written.delivery.isOutAsSent(comment, written.isDraft)
  }

  /** Ends the doubt, or rejects while the server can't be asked. */
  async function findOutWhetherOut(written: Written) {
    try {
      if (!isSentOut(written)) await services().readComment({ id: idOf(written)!, parentId: written.parentId })
    } catch {
      throw inDoubt
    }
    const isOut = isSentOut(written)
    if (!isOut) written.delivery.endDoubt()
    return isOut
  }

  /** A new draft that has arrived although its answer hasn't. */
  async function findBegun({ delivery }: Written): Promise<PostComment | undefined> {
    const draft = delivery.hasBegun() ? await services().readDraft() : undefined
    return draft && delivery.confirmBegun(draft) ? draft : undefined
  }

  /** Also where the server can't be asked. */
  const isStillThere = (id: number) =>
    services()
      .readDraft()
      .then(
        (draft) => draft?.id === id,
        () => true,
      )

  /** Deletes a draft. False: it had been published before, and stays. */
  async function deleteDraft(written: Written) {
    if (written.delivery.isInDoubt()) await findOutWhetherOut(written)
    if (idOf(written) === null) await findBegun(written)
    const id = idOf(written)
    if (id === null) return true
    if (services().findComment(id)?.draft === false) return false
    try {
      if (!(await services().deleteComment(id))) throw createRefusal()
    } catch (failure) {
      if (isClearRefusal(failure) || (await isStillThere(id))) throw failure
    }
    return true
  }

  return { isSentOut, findOutWhetherOut, findBegun, deleteDraft }
}
