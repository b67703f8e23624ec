import type { useVideoChapters } from '~/graphql/hooks/attachments/query/useVideoChapters'

export interface Chapter {
  /** Lives here only. */
  id: string
  label: string
  /** In seconds. */
  time: number
}
type Content = Omit<Chapter, 'id'>

const hasSameLabel = (one: Content, other: Content) => one.label === other.label
const hasSameTime = (one: Content, other: Content) => one.time === other.time
export const isSame = (one: Content, other: Content) => hasSameLabel(one, other) && hasSameTime(one, other)

/**
 * Reads an answer of the server, which gives chapters no ids. One that others have renamed or moved since it was `read`
 * before keeps its id, and so does what was `written` here: it may have arrived without an answer.
 */
export function recogniseChapters(
  answer: ReturnType<typeof useVideoChapters>['data'],
  read: Chapter[],
  written: Chapter[],
): Chapter[] {
  const chapters = (answer?.chapters ?? []).map(({ label, time }) => ({ label: label ?? '', time: Number(time) }))
  const ids = new Map<Content, string>()
  const find = (known: Chapter[], isIt: typeof isSame) => {
    for (const chapter of chapters) {
      if (ids.has(chapter)) continue
      const taken = new Set(ids.values())
      const found = known.find((each) => !taken.has(each.id) && isIt(each, chapter))
      if (found) ids.set(chapter, found.id)
    }
  }
  find([...read, ...written], isSame)
  find(read, hasSameLabel)
  find(read, hasSameTime)
  return chapters.map((chapter) => ({ ...chapter, id: ids.get(chapter) ?? crypto.randomUUID() }))
}
