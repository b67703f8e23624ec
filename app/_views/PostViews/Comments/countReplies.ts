import type { CommentNode } from '~/graphql/hooks/posts/postsHooksIndex'

/** How many replies a comment has, drafts aside, and how many of them are there. */
export function countReplies({ comments, hasMore, subCommentCount }: CommentNode) {
  const loaded = comments?.filter(({ draft }) => !draft).length ?? 0
  // The server's number may be older than the replies, or count one twice that came while it was asked for.
  const all = hasMore === false ? loaded : Math.max(subCommentCount ?? 0, loaded + Number(!!hasMore))
  return { loaded, all }
}
