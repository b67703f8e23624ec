import type { PostComment } from '~/graphql/hooks/posts/postsHooksIndex'
import {
  type CommentContent,
  type CommentDraft,
  contentOf,
  hasArrived,
  hasCommentContentChanged,
  isSameDraft,
  noContent,
} from './commentContent'

/** All that is known; it goes along to the next sign-in. */
export interface PackedDelivery {
  arrived: CommentDraft
  answered: CommentContent
  begun?: CommentDraft
  unanswered?: CommentContent
  sent?: CommentContent[]
}

/**
 * Knows what the server has of one comment that is written: at first nothing. It asks nobody: it is told what was sent, and
 * what came.
 */
export function createCommentDelivery(parentId: number | null = null) {
  /** What the server has, as it stands here: sent from here, or taken over from elsewhere. */
  let arrived: CommentDraft = { parentId, content: noContent }
  /** The same as the server has answered: it tidies texts up. */
  let answered = noContent
  /** A new draft that was sent. As long as no answer has come, nobody knows whether the server has it. */
  let begun: CommentDraft | undefined
  /** What was sent to be published, as long as nobody knows whether it is out: the answer got lost. */
  let unanswered: CommentContent | undefined
  /** What was sent to be saved since the last answer: the server may have any of it. */
  let sent: CommentContent[] = []
  /** Under which number the server has answered. */
  let answeredId: number | undefined

  const isMoved = (parentId: number | null) => parentId !== arrived.parentId
  const hasChanged = (content: CommentContent) => hasCommentContentChanged(content, arrived.content)

  function confirm(draft: CommentDraft, answer: PostComment) {
    answered = contentOf(answer)
    answeredId = answer.id
    arrived = draft
    sent = []
  }

  return {
    /** One that the server has is written on. */
    beginFrom(comment: PostComment) {
      answered = contentOf(comment)
      arrived = { parentId: comment.parentId, content: answered }
      begun = undefined
      unanswered = undefined
      sent = []
    },

    /** Whether the member has moved it here: the server has it in another place. */
    isMoved,
    /** Whether the server has another text, be it by a space, or other files. */
    hasChanged,
    hasUnsent: ({ parentId, content }: CommentDraft) => isMoved(parentId) || hasChanged(content),

    /** A new draft is on its way. */
    noteBegun(draft: CommentDraft) {
      begun = draft
    },
    /** So is another text of one that the server has. */
    noteSent(content: CommentContent) {
      sent = [...sent, content]
    },
    getAnsweredId: () => answeredId,
    hasBegun: () => !!begun,
    /** Whether this is the draft that was begun: then it has arrived, although its answer hasn't. */
    confirmBegun(draft: PostComment) {
      if (!begun || !isSameDraft(draft, begun)) return false
      confirm(begun, draft)
      return true
    },
    confirm,

    /** Whether the text in the thread was written elsewhere, and isn't what the server has made of the words from here. */
    isFromElsewhere: (comment: PostComment) =>
      hasCommentContentChanged(contentOf(comment), answered) && !sent.some((content) => hasArrived(comment, content)),
    /** What the server had before that. */
    getAnswered: () => answered,
    /** It stands here now, too. Where the comment stands is taken by `takePlace`. */
    takeText: (comment: PostComment) => confirm({ ...arrived, content: contentOf(comment) }, comment),
    takePlace({ parentId }: PostComment) {
      arrived = { ...arrived, parentId }
    },

    /** It was sent to be published, and no answer has come. */
    doubt(sent: CommentContent) {
      unanswered = sent
    },
    isInDoubt: () => !!unanswered,
    /** It isn't out. */
    endDoubt() {
      unanswered = undefined
    },
    /** Whether the comment in the thread is out as it was sent. An edited one was out before, perhaps with the same words. */
    isOutAsSent(comment: PostComment, isDraft: boolean) {
      if (!unanswered || comment.draft || !hasArrived(comment, unanswered)) return false
      return isDraft || hasCommentContentChanged(contentOf(comment), answered)
    },
    /** Whether something was written since it was sent. */
    hasMoreThanSent: (content: CommentContent) => !unanswered || hasCommentContentChanged(content, unanswered),

    pack: (): PackedDelivery => ({ arrived, answered, begun, unanswered, sent }),
    unpack(packed: PackedDelivery) {
      ;({ arrived, answered, begun, unanswered, sent = [] } = packed)
    },
  }
}
