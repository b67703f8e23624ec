import { mapValues } from 'es-toolkit'
import { mergeKnownEntries } from '~/_components/RecordForm/mergeKnownEntries'
import { takeOverChanges } from '~/_components/RecordForm/takeOverChanges'
import { isFileList } from '~/graphql/hooks/posts/mutations/cleanContent'
import type { ProfileFormState } from './changeProfileForm'

type Values = ProfileFormState['customFormFields']
type Files = { id: number }[]

const areFiles = (value: unknown): value is Files => isFileList(value) || (Array.isArray(value) && !value.length)

/** A field sends all of its files. Servers hold one without any as null or "", too. */
function mergeValue(written: unknown, before: unknown, now: unknown) {
  const lists = [written, before, now].map((value) => value || [])
  if (!lists.some(isFileList) || !lists.every(areFiles)) return written
  return mergeKnownEntries(...(lists as [Files, Files, Files]))
}

/** The fields that were changed here keep their values, all others follow the server. */
export const mergeFieldValues = (written: Values, before: Values, now: Values): Values =>
  takeOverChanges(written, before, now, { merge: mapValues(written, () => mergeValue) }).values
