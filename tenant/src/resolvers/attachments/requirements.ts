import { type Attachment, filesIn } from '../../data/attachments.ts'
import type { Data } from '../../data/data.ts'
import type { Post } from '../../data/posts.ts'

/** Remembers that a member has watched a film to its end, or taken a course. */
export const complete = ({ completions }: Data, fileId: number, userId: number) =>
  completions.set(fileId, new Set(completions.get(fileId)).add(userId))

/** Of other files nobody can tell whether somebody has read them. */
const canBeCompleted = ({ films }: Data, { id, typeSpecificProps }: Attachment) =>
  films.has(id) || Boolean(Object(typeSpecificProps).scormManifestLocation)

export const meetsRequirements = (data: Data, { content }: Post, userId: number) =>
  filesIn(content).every(
    (file) => !file.required || !canBeCompleted(data, file) || data.completions.get(file.id)?.has(userId) === true,
  )
