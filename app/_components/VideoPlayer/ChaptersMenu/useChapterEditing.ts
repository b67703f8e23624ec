import { omit } from 'es-toolkit'
import { useStore } from 'kits/react-tools/useStore'
import { useFailureToast } from 'kits/toasts/toastIndex'
import { useRef, useState } from 'react'
import type { Chapter } from './recogniseChapters'
import { type ChapterSource, useChapterForm } from './useChapterForm'

/** The chapters of a film, and how their edit goes. Failures are told; they end no edit. */
export function useChapterEditing(source: ChapterSource) {
  const { form, write, refetch, ...shown } = useChapterForm(source)
  const isSaving = useStore(form, ({ isSaving }) => isSaving)
  const { tellFailure, takeBackFailure } = useFailureToast(`chapters-${source.attachmentId}`)
  const [mode, setMode] = useState<'view' | 'starting' | 'edit'>('view')
  const [writtenId, setWrittenId] = useState<string>()
  const saving = useRef<Promise<boolean>>(undefined)

  const saveNow = async () => {
    takeBackFailure()
    const isSaved = await form.save()
    const { failure } = form.get()
    if (failure) tellFailure(failure)
    if (isSaved) setMode('view')
    return isSaved
  }

  return {
    ...shown,
    /** Of the chapter that was added or changed last. */
    writtenId,
    readAgain: refetch,
    isSaving,
    isStarting: mode === 'starting',
    inEditMode: mode === 'edit' || shown.isChanged,
    /** Others may have changed the chapters since they were read. */
    async startEditing() {
      takeBackFailure()
      setMode('starting')
      try {
        await form.readAnew()
        setMode((now) => (now === 'starting' ? 'edit' : now))
      } catch (failure) {
        setMode('view')
        tellFailure(failure)
      }
    },
    /** Of no effect while there are changes. */
    endEditing: () => setMode('view'),
    /** Adds a chapter, or changes the one with its id. */
    write: (chapter: Chapter) => setWrittenId(write(chapter)),
    remove: (id: string) => form.change(({ chapters }) => ({ chapters: omit(chapters, [id]) })),
    revert() {
      const mayHaveArrived = !!form.get().failure
      form.reset()
      form.open()
      if (mayHaveArrived) void form.readAnew().catch(() => {})
    },
    /** Resolves with whether the server has taken them. */
    saveAll() {
      saving.current ??= saveNow().finally(() => {
        saving.current = undefined
      })
      return saving.current
    },
  }
}
