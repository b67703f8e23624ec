import type { CommentNode } from '~/graphql/hooks/posts/postsHooksIndex'

/** How many replies a comment has, drafts aside, and how many of them are there. */
export function countReplies({ comments, hasMore, subCommentCount }: CommentNode) {
  const loaded = comments?.filter(({ draft }) => !draft).length ?? 0
  // The server's number may be that of an earlier read, or count a reply whose news counts it once more.
  const all = hasMore === false ? loaded : Math.max(subCommentCount ?? 0, loaded)
  return { loaded, all }
}
