import { differenceBy, isEqual } from 'es-toolkit'
import type { ProfileFormState } from './changeProfileForm'

type Values = ProfileFormState['customFormFields']
interface StoredFile {
  id: number
}

const isFileList = (value: unknown): value is StoredFile[] =>
  Array.isArray(value) && value.every((entry) => typeof entry?.id === 'number' && 'url' in entry)

const idOf = ({ id }: StoredFile) => id

/** A field sends all of its files: what others have added and removed meanwhile is added and removed here, too. */
function mergeFiles(written: StoredFile[], before: StoredFile[], now: StoredFile[]) {
  const theirs = differenceBy(now, [...before, ...written], idOf)
  return [...differenceBy(written, differenceBy(before, now, idOf), idOf), ...theirs]
}

/** The fields that were changed here keep their values, all others follow the server. */
export function mergeFieldValues(written: Values, before: Values, now: Values): Values {
  const changed = Object.keys(written).filter((name) => !isEqual(written[name], before[name]))
  const merged = changed.map((name) => {
    const [mine, start = [], theirs = []] = [written[name], before[name], now[name]]
    const areFiles = isFileList(mine) && isFileList(start) && isFileList(theirs)
    return [name, areFiles ? mergeFiles(mine, start, theirs) : mine]
  })
  return { ...now, ...Object.fromEntries(merged) }
}
