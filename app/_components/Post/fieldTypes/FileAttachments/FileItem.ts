import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'

/** A stored file as lists edit it and as posts are saved with it: the record, with the member's edits over it. */
export interface FileItem extends Attachment {
  /** The record without the edits. */
  saved: Attachment
  /** Taken out; its list offers to bring it back. Never reported. */
  deleted?: boolean
}

/** Takes records and items alike: an item keeps its edits. */
export const savedAttachmentToFileItem = (file: Attachment | FileItem): FileItem => ({ saved: file, ...file })

/** Of the value of a field, which may hold anything. */
export const translateFileIntoFileItem = (files: unknown): FileItem[] =>
  Array.isArray(files) ? files.map(savedAttachmentToFileItem) : []
