import { isEqual } from 'es-toolkit'
import { datasetSelectDefinition } from '~/_components/Post/fieldTypes/DatasetSelect/datasetSelectDefinition'
import { mentionDefinition } from '~/_components/Post/fieldTypes/Mention/mentionDefinition'
import { isFileList } from '~/graphql/hooks/posts/mutations/cleanContent'

const filesOf = (value: unknown) => isFileList(value) && value.map(({ id, note }) => ({ id, note: note || '' }))

/** Names are written as one text, and come back as a list. Files come back with more than was sent of them. */
export function isStoredField(written: unknown, now: unknown) {
  if (isFileList(written)) return isEqual(filesOf(written), filesOf(now))
  if (!Array.isArray(now)) return false
  return [mentionDefinition, datasetSelectDefinition].some(({ toWritten }) => toWritten?.(now) === written)
}
