/** What the composer writes: a comment on the post, or an answer to another comment. `edit` writes in place of a comment. */
export type CommentKind = 'comment' | 'reply' | 'edit'
