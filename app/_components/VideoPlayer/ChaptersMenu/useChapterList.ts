import { sortBy } from 'es-toolkit'
import { useState } from 'react'
import type { useVideoChapters } from '~/graphql/hooks/attachments/query/useVideoChapters'

export interface Chapter {
  /** Lives here only. */
  id: string
  label: string
  /** In seconds. */
  time: number
}

type Answer = ReturnType<typeof useVideoChapters>['data']

export const translateState = (answer: Answer): Chapter[] =>
  (answer?.chapters ?? []).map(({ label, time }) => ({
    id: crypto.randomUUID(),
    label: label ?? '',
    time: Number(time),
  }))

/** As the server takes them. */
const toSent = (chapters: Chapter[]) => chapters.map(({ label, time }) => ({ label, time: String(time) }))
const contentOf = (chapters: Chapter[]) => JSON.stringify(toSent(chapters))

const follow = (answer: Answer) => {
  const chapters = translateState(answer)
  return { answer, chapters, saved: contentOf(chapters) }
}

/** The chapters as the tray shows them: the server's newest, or what the member has made of them and not saved yet. */
export function useChapterList(answer: Answer) {
  const [list, setList] = useState(() => follow(answer))
  const [writtenId, setWrittenId] = useState<string>()
  const { chapters, saved } = list
  const isChanged = contentOf(chapters) !== saved
  if (!isChanged && answer !== list.answer) setList(follow(answer))

  const change = (update: (chapters: Chapter[]) => Chapter[]) =>
    setList((before) => ({ ...before, chapters: update(before.chapters) }))
  const write = (chapter: Chapter, update: (chapters: Chapter[]) => Chapter[]) => {
    change((before) => sortBy(update(before), ['time']))
    setWrittenId(chapter.id)
  }
  return {
    chapters,
    isChanged,
    /** Of the chapter that was added or changed last. */
    writtenId,
    add: (chapter: Chapter) => write(chapter, (before) => [...before, chapter]),
    replace: (chapter: Chapter) =>
      write(chapter, (before) => before.map((each) => (each.id === chapter.id ? chapter : each))),
    remove: (id: string) => change((before) => before.filter((each) => each.id !== id)),
    revert: () => setList(follow(answer)),
    /** Saves what is there now; what is changed meanwhile stays unsaved. */
    async save(send: (chapters: ReturnType<typeof toSent>) => Promise<unknown>) {
      await send(toSent(chapters))
      setList((before) => ({ ...before, saved: contentOf(chapters) }))
    },
  }
}
