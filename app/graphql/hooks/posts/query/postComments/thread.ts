import { groupBy } from 'es-toolkit/array'
import { isShallowEqual } from 'kits/react-tools/isShallowEqual'
import type { commentDetailsFieldsFragment } from '~/graphql/gql/generated'

export type PostComment = commentDetailsFieldsFragment

/** A comment as the thread shows it. It stays the same record until it, or a comment below it, changes. */
export interface CommentNode extends PostComment {
  /** The replies that have been loaded, the oldest first. */
  comments?: CommentNode[]
  /** The server has older replies. */
  hasMore?: boolean
}

/** How far back the comments of one level have been read: that of the oldest page. */
interface Level {
  lastId: number
  hasMore: boolean
}

/** What is known of a post's comments. Each change makes a new one. */
export interface Thread {
  comments: ReadonlyMap<number, PostComment>
  /** By the comment that they are replies to; 0 for the top level. */
  levels: ReadonlyMap<number, Level>
}
export const emptyThread: Thread = { comments: new Map(), levels: new Map() }

/** A record may lack fields: an answer to a like has its count alone. */
export type CommentChange = Partial<PostComment> & { id: number }

const byTime = (a: PostComment, b: PostComment) => (a.createdTimestamp ?? 0) - (b.createdTimestamp ?? 0) || a.id - b.id

/** Merges records. Known comments take over what a record carries, and nothing else of them changes. */
export function organizeComments(thread: Thread, changes: readonly CommentChange[]): Thread {
  const comments = new Map(thread.comments)
  for (const change of changes) {
    const held = comments.get(change.id)
    const comment = { ...held, ...change } as PostComment
    if (comment.deleted && (held ?? comment).draft) comments.delete(change.id)
    else if (held || 'createdTimestamp' in change) comments.set(change.id, comment)
  }
  return { ...thread, comments }
}

/** Like `organizeComments`, for a comment that has just been published or changed: its parent counts it once. */
export function takeNews(thread: Thread, news: CommentChange) {
  const isPublished = (comment: PostComment | undefined) => !!comment && !comment.draft
  const next = organizeComments(thread, [news])
  const comment = next.comments.get(news.id)
  const held = thread.comments.get(news.id)
  // one that is changed or deleted may be older than all that has been read: it was counted when it came out
  const isNew = isPublished(comment) && (held ? !isPublished(held) : !comment?.editedTimestamp && !comment?.deleted)
  const parent = isNew && next.comments.get(comment?.parentId ?? 0)
  if (!parent) return { thread: next, isNew }
  return {
    thread: organizeComments(next, [{ id: parent.id, subCommentCount: (parent.subCommentCount ?? 0) + 1 }]),
    isNew,
  }
}

/** The id before which the next page of a level ends; 0 for its newest. */
export const getLastId = ({ levels }: Thread, parentCommentId: number) => levels.get(parentCommentId)?.lastId ?? 0

/** The comments above one, up to the top level. */
function findParents(comments: ReadonlyMap<number, PostComment>, { parentId }: PostComment, above: number[] = []) {
  const parent = comments.get(parentId ?? 0)
  if (!parent || above.includes(parent.id)) return above
  return findParents(comments, parent, [...above, parent.id])
}

interface Page {
  /** 0: the top level. */
  parentCommentId: number
  /** Whether it was asked for as the newest of its level. */
  isFirst: boolean
  comments: readonly PostComment[]
  hasMore: boolean
  /** The comments that the thread had when the page was asked for. */
  known: Thread['comments']
  /** The comment that the member writes, or answers, stays although the page doesn't have it. */
  kept?: number
}

/**
 * Merges a page of one level. A first page whose oldest comment isn't known starts the level afresh, or it had a gap; later
 * ones may have come as news, after others that were missed.
 */
export function takePage(thread: Thread, { parentCommentId, isFirst, comments, hasMore, known, kept }: Page): Thread {
  const arrived = new Map(comments.map((comment) => [comment.id, comment]))
  // the member's draft comes along with the comments above it, however old they are
  const besides = comments.flatMap((comment) => (comment.draft ? [comment.id, ...findParents(arrived, comment)] : []))
  const level = comments.filter(({ parentId }) => (parentId ?? 0) === parentCommentId).sort(byTime)
  const own = level.filter(({ id }) => !besides.includes(id))
  const oldest = own[0] ?? level.find(({ draft }) => !draft)

  const before = thread.levels.get(parentCommentId)
  const hasGap = isFirst && !!before && hasMore && !!oldest && !known.has(oldest.id)
  const base = hasGap ? withoutOlder(thread, oldest, parentCommentId, kept) : thread
  const isLost = ({ id, draft }: PostComment) => draft && known.has(id) && !arrived.has(id) && id !== kept
  const lost = isFirst && !parentCommentId ? [...base.comments.values()].filter(isLost) : []
  /** The page may not count the replies that have come since it was asked for. */
  const withNewReplies = (comment: PostComment) => {
    const count = thread.comments.get(comment.id)?.subCommentCount ?? 0
    const hasNew = count > (known.get(comment.id)?.subCommentCount ?? 0)
    return hasNew ? { ...comment, subCommentCount: Math.max(count, comment.subCommentCount ?? 0) } : comment
  }
  const gone = lost.map((draft) => ({ ...draft, deleted: true }))
  const next = organizeComments(base, [...gone, ...comments.map(withNewReplies)])
  if (isFirst && before && !hasGap) return next // the level has been read further back
  const levels = new Map(next.levels).set(parentCommentId, { lastId: oldest?.id ?? before?.lastId ?? 0, hasMore })
  return { ...next, levels }
}

/** Without the comments of a level that are older than one of them, and without all below these. */
function withoutOlder(thread: Thread, oldest: PostComment, parentCommentId: number, kept = 0): Thread {
  const { comments } = thread
  const keptComment = comments.get(kept)
  const keptIds = keptComment ? [kept, ...findParents(comments, keptComment)] : []
  const isOld = (comment: PostComment | undefined) =>
    !!comment && (comment.parentId ?? 0) === parentCommentId && byTime(comment, oldest) < 0
  const isGone = (comment: PostComment) =>
    !keptIds.includes(comment.id) &&
    [comment, ...findParents(comments, comment).map((id) => comments.get(id))].some(isOld)
  const gone = new Set([...comments.values()].filter(isGone).map(({ id }) => id))
  return {
    comments: new Map([...comments].filter(([id]) => !gone.has(id))),
    levels: new Map([...thread.levels].filter(([id]) => !gone.has(id))),
  }
}

/**
 * The comments in their order, each with its replies. What is as it was in `before` stays the same record, so that only
 * changed comments and those above them are drawn anew.
 */
export function createTreeBuilder() {
  let known = new Map<number, CommentNode>()
  let top: CommentNode[] = []
  const keep = <Value extends object>(before: Value | undefined, now: Value) =>
    before && isShallowEqual(before, now) ? before : now

  return ({ comments, levels }: Thread, isShown: (comment: PostComment) => boolean) => {
    const shown = [...comments.values()].filter(isShown)
    const levelOf = ({ parentId }: PostComment) => (parentId && comments.has(parentId) ? parentId : 0)
    const replies = groupBy(shown, levelOf)
    const nodes = new Map<number, CommentNode>()
    const build = (parentId: number): CommentNode[] =>
      (replies[parentId] ?? []).sort(byTime).map((comment) => {
        const before = known.get(comment.id)
        const node: CommentNode = { ...comment }
        if (replies[comment.id]) node.comments = keep(before?.comments, build(comment.id))
        const level = levels.get(comment.id)
        if (level) node.hasMore = level.hasMore
        nodes.set(comment.id, keep(before, node))
        return nodes.get(comment.id)!
      })
    top = keep(top, build(0))
    known = nodes
    return top
  }
}
