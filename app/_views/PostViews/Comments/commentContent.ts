import { isEqual, pick } from 'es-toolkit'
import { isBlank } from 'kits/content/isBlank'
import { stripTags } from 'kits/content/stripTags'
import type { Attachments } from '~/_components/Post/GlobalAttachments/useGlobalAttachmentManagement'
import { mergeKnownEntries } from '~/_components/RecordForm/mergeKnownEntries'
import type { PostComment } from '~/graphql/hooks/posts/postsHooksIndex'
import { joinTexts } from './joinTexts'

/** What a comment says, as it is written. */
export interface CommentContent {
  /** HTML, whose images are attachments. */
  body: string
  attachments: Attachments
}

export interface CommentDraft {
  /** Null for a comment on the post itself. */
  parentId: number | null
  content: CommentContent
}

export const noContent: CommentContent = { body: '', attachments: [] }

/** Something was entered, be it a blank. */
export const hasContent = ({ body, attachments }: CommentContent) => !!body || attachments.length > 0

/** Readers would find something: blanks and empty lines are nothing. */
export const saysSomething = ({ body, attachments }: CommentContent) => !isBlank(body) || attachments.length > 0

export const contentOf = (comment: PostComment | undefined): CommentContent => ({
  body: comment?.content?.body ?? '',
  attachments: comment?.content?.attachments ?? [],
})

const changeable = ({ attachments }: CommentContent) =>
  attachments.map((file) => pick(file, ['id', 'note', 'thumbnailUrl']))

/** Of files only what members can change counts. */
export const hasCommentContentChanged = (content: CommentContent, saved: CommentContent) =>
  content.body !== saved.body || !isEqual(changeable(content), changeable(saved))

/**
 * Makes one of two versions that go back to the same one, `before`: theirs, with what was changed here since. Where both have
 * changed the same words, both versions stay.
 */
export const joinContents = (mine: CommentContent, before: CommentContent, theirs: CommentContent): CommentContent => ({
  body: joinTexts(mine.body, before.body, theirs.body),
  attachments: mergeKnownEntries(mine.attachments, before.attachments, theirs.attachments),
})

/** Words and files, without markup and what is noted at the files. */
const essence = ({ body, attachments }: CommentContent) => [
  stripTags(body).replace(/\s+/g, ' '),
  attachments.flatMap((file) => ('deleted' in file && file.deleted ? [] : file.id)),
]

/** Whether the server has this from what was sent. It tidies texts up. */
export const hasArrived = (comment: PostComment, sent: CommentContent) =>
  isEqual(essence(contentOf(comment)), essence(sent))

export const isSameDraft = (comment: PostComment, { parentId, content }: CommentDraft) =>
  (comment.parentId ?? 0) === (parentId ?? 0) && hasArrived(comment, content)
