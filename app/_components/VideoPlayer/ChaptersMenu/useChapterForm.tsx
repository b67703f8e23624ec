import { isEmptyObject, keyBy, sortBy } from 'es-toolkit'
import { useStore } from 'kits/react-tools/useStore'
import { useLayoutEffect, useRef } from 'react'
import { usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import type { RecordRules } from '~/_components/RecordForm/takeOverChanges'
import { useMayReplace } from '~/_components/RecordForm/useMayReplace'
import { useRecordForm } from '~/_components/RecordForm/useRecordForm'
import { useSecondsToTime } from '~/_helpers/time/useSecondsToTime'
import { Translate } from '~/_translate/Translate'
import type { useUpdateVideoChapters } from '~/graphql/hooks/attachments/mutation/useUpdateVideoChapters'
import type { useVideoChapters } from '~/graphql/hooks/attachments/query/useVideoChapters'
import { type Chapter, isSame, recogniseChapters } from './recogniseChapters'

export interface ChapterSource {
  attachmentId: number
  useVideoChaptersHook: typeof useVideoChapters
  useUpdateVideoChaptersHook: typeof useUpdateVideoChapters
}

interface ChapterValues {
  /** By their ids. */
  chapters: Record<string, Chapter>
}
const rules: RecordRules<ChapterValues> = { records: { chapters: { each: {} } } }
const toValues = (chapters: Chapter[]): ChapterValues => ({ chapters: keyBy(chapters, ({ id }) => id) })
const inOrder = ({ chapters }: ChapterValues) => sortBy(Object.values(chapters), ['time'])

/** `theirs` is what others have made of the chapters that both have changed; empty where they have removed them. */
const askAbout = (theirs: string) => ({
  message: theirs ? (
    <Translate
      id="chapter_changed"
      defaultText="Somebody else has changed the same chapter meanwhile, to “%{theirs}”. Do you want yours to count instead?"
      extraProps={{ theirs }}
    />
  ) : (
    <Translate
      id="chapter_removed"
      defaultText="Somebody else has removed a chapter meanwhile that you have changed. Do you want to keep yours?"
    />
  ),
  confirmButtonText: <Translate id="replace_chapter" defaultText="Use mine" />,
})

/** The chapters of a film, as the server has them or as the member has changed them. A save replaces them all. */
export function useChapterForm({ attachmentId, useVideoChaptersHook, useUpdateVideoChaptersHook }: ChapterSource) {
  const { data, loading, error, refetch } = useVideoChaptersHook({ attachmentId })
  const { updateVideoChapters } = useUpdateVideoChaptersHook({ attachmentId })
  const known = useRef<{ read: Chapter[]; written: Chapter[] }>({ read: [], written: [] })
  const readAnswer = (answer: typeof data) => {
    const { read, written } = known.current
    // Where there are none, servers may answer null. A save would take those away that are known.
    if (answer === undefined || (!answer?.chapters && read.length)) return undefined
    known.current.read = recogniseChapters(answer, read, [...written, ...Object.values(form.get().values.chapters)])
    return toValues(known.current.read)
  }
  const { getTime } = useSecondsToTime({ seconds: 0 })
  const post = usePostContextStore()
  const mayReplace = useMayReplace('chapters', (keys) => {
    const theirs = known.current.read.filter(({ id }) => keys.some((key) => key.includes(id)))
    return askAbout(theirs.map(({ label, time }) => `${getTime({ seconds: time })} ${label}`).join(', '))
  })
  const form = useRecordForm<ChapterValues>({
    empty: toValues([]),
    rules,
    mayReplace: (keys) => post.get().askUncovered(() => mayReplace(keys)),
    read: async () => readAnswer((await refetch()).data?.getChapters),
    async save(values, { changes }) {
      if (isEmptyObject(changes)) return true // the server has just told the same
      const written = inOrder(values)
      known.current.written = written
      const chapters = written.map(({ label, time }) => ({ label, time: String(time) }))
      await updateVideoChapters({ chapters, type: data?.type ?? undefined })
      if (!written.length) known.current.read = []
      return toValues(written)
    },
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: whatever has brought the answer
  useLayoutEffect(() => {
    const now = readAnswer(data)
    if (now) form.takeOver(now)
  }, [data])

  const isChanged = useStore(form, form.isChanged)
  const chapters = useStore(form, ({ values }) => (isChanged ? inOrder(values) : Object.values(values.chapters)))
  /** Adds a chapter, or changes the one with its id. Returns under which id it stands in the list. */
  const write = (chapter: Chapter) => {
    const { chapters } = form.get().values
    // who puts back what they have removed has changed nothing
    const removed = known.current.read.find((each) => !chapters[each.id] && isSame(each, chapter))
    const written = chapters[chapter.id] ? chapter : (removed ?? chapter)
    form.change(({ chapters }) => ({ chapters: { ...chapters, [written.id]: written } }))
    return written.id
  }
  return { form, write, chapters, isChanged, loading, error, refetch }
}
