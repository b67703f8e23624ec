import { differenceBy, mapValues } from 'es-toolkit'
import { takeOverChanges } from '~/_components/RecordForm/takeOverChanges'
import { isFileList } from '~/graphql/hooks/posts/mutations/cleanContent'
import type { ProfileFormState } from './changeProfileForm'

type Values = ProfileFormState['customFormFields']
type Files = { id: number }[]

const areFiles = (value: unknown): value is Files => isFileList(value) || (Array.isArray(value) && !value.length)
const idOf = ({ id }: Files[number]) => id

/** A field sends all of its files: what others have added and removed meanwhile is added and removed here, too. */
function mergeFiles(written: Files, before: Files, now: Files) {
  const theirs = differenceBy(now, [...before, ...written], idOf)
  return [...differenceBy(written, differenceBy(before, now, idOf), idOf), ...theirs]
}

function mergeValue(written: unknown, before: unknown = [], now: unknown = []) {
  const isMerged = [written, before, now].some(isFileList) && areFiles(written) && areFiles(before) && areFiles(now)
  return isMerged ? mergeFiles(written, before, now) : written
}

/** The fields that were changed here keep their values, all others follow the server. */
export const mergeFieldValues = (written: Values, before: Values, now: Values): Values =>
  takeOverChanges(written, before, now, { merge: mapValues(written, () => mergeValue) }).values
