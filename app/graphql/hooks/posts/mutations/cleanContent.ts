import { mapValues } from 'es-toolkit'

interface AttachmentEntry {
  id: number
  note?: string | null
  thumbnailUrl?: string | null
  required?: boolean | null
  inline?: boolean | null
  /** Taken out in the editor, which offers to bring it back. */
  deleted?: boolean
}

const cleanAttachment = ({ id, note, thumbnailUrl, required, inline }: AttachmentEntry) => ({
  id,
  note,
  thumbnailUrl,
  required,
  inline,
})
const cleanAttachments = (entries: AttachmentEntry[]) => entries.filter(({ deleted }) => !deleted).map(cleanAttachment)

export const isFileList = (value: unknown): value is AttachmentEntry[] =>
  Array.isArray(value) && typeof value[0] === 'object' && value[0] !== null && 'type' in value[0]

/** The value of a field as it is sent. */
export const cleanValue = (value: unknown) => (isFileList(value) ? cleanAttachments(value) : value)

export interface EditedContent {
  attachments?: AttachmentEntry[]
  form?: Record<string, { value: unknown }>
}

/** What readers get of an edited content: no files that were taken out, and nothing that only the editor needs. */
export function cleanContent({ attachments, form, ...rest }: EditedContent & object) {
  return {
    ...rest,
    ...(attachments && { attachments: cleanAttachments(attachments) }),
    ...(form && {
      form: mapValues(form, ({ value }, name) => ({ name, value: cleanValue(value) })),
    }),
  }
}
