import { pick } from 'es-toolkit'
import type { PostComment } from '~/graphql/hooks/posts/postsHooksIndex'
import type { CommentContent, CommentDraft } from './commentContent'
import { type CommentWriting, ModeTypes } from './createDesk'
import { newComment, type Sent, type WrittenComment } from './writtenComment'

const shownParts = [
  'activeCommentId',
  'globalMode',
  'createdCommentId',
  'content',
  'hasChanged',
  'isDraft',
  'notifyRoom',
] as const satisfies (keyof CommentWriting)[]

/**
 * All that is needed to go on with a comment in a page that is loaded anew. Browsers hold what earlier releases have packed: its
 * form stays.
 */
export interface PackedWriting {
  writing: Pick<CommentWriting, (typeof shownParts)[number] | 'missingFiles'>
  parentId: number | null
  arrived: CommentDraft
  answered: CommentContent
  /** Sent without an answer: as a new draft, to be published, and to be saved. */
  begun?: CommentDraft
  unanswered?: CommentContent
  sent?: CommentContent[]
  /** The comment that is edited or answered, and those above it: they may be too old for the first page. */
  around: PostComment[]
}

export function packWriting(
  writing: CommentWriting,
  { shared, answered, sent }: WrittenComment,
  missingFiles: string[],
  around: PostComment[],
): PackedWriting {
  const sentAs = (kind: Sent['as']) => sent.filter(({ as }) => as === kind)
  const begun = sentAs('newDraft').at(-1)
  return {
    writing: { ...pick(writing, shownParts), missingFiles },
    parentId: writing.parentId,
    arrived: shared,
    answered,
    begun: begun && pick(begun, ['parentId', 'content']),
    unanswered: sentAs('comment').at(-1)?.content,
    sent: sentAs('draft').map(({ content }) => content),
    around,
  }
}

export function unpackWriting({ writing, parentId, ...known }: PackedWriting): WrittenComment {
  const { arrived: shared, answered, begun, unanswered, sent = [] } = known
  const isInThread = writing.globalMode === ModeTypes.edit
  const sentAs = (as: Sent['as'], content?: CommentContent) => (content ? [{ as, parentId, content }] : [])
  return {
    ...newComment(),
    ...pick(writing, ['content', 'isDraft']),
    id: isInThread ? writing.activeCommentId : writing.createdCommentId,
    isInThread,
    parentId,
    shared,
    answered,
    sent: [
      ...(begun ? [{ as: 'newDraft' as const, ...begun }] : []),
      ...sent.flatMap((content) => sentAs('draft', content)),
      ...sentAs('comment', unanswered),
    ],
  }
}
