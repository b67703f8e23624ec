import { differenceBy, isEqual } from 'es-toolkit'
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

/** The fields that were changed here keep their values, all others follow the server. */
export function mergeFieldValues(written: Values, before: Values, now: Values): Values {
  const changed = Object.keys(written).filter((name) => !isEqual(written[name], before[name]))
  const merged = changed.map((name) => {
    const [mine, start = [], theirs = []] = [written[name], before[name], now[name]]
    const isMerged = [mine, start, theirs].some(isFileList) && areFiles(mine) && areFiles(start) && areFiles(theirs)
    return [name, isMerged ? mergeFiles(mine, start, theirs) : mine]
  })
  return { ...now, ...Object.fromEntries(merged) }
}
