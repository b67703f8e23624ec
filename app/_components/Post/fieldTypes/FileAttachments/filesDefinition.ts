import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'
import type { FieldDefinition } from '../FieldDefinition'
import { type FileItem, savedAttachmentToFileItem } from './FileItem'

export const filesDefinition: FieldDefinition<FileItem[], Attachment[]> = {
  holds: 'files',
  toWritten: (files) => files.map(savedAttachmentToFileItem),
}
