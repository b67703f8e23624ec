import { omit } from 'es-toolkit'
import { useFailureToast } from 'kits/toasts/toastIndex'
import { useRef, useState } from 'react'
import { useSaveRecord } from '~/_components/RecordForm/useSaveRecord'
import type { Chapter } from './recogniseChapters'
import { type ChapterSource, useChapterForm } from './useChapterForm'

/** The chapters of a film, and how their edit goes. Failures are told; they end no edit. */
export function useChapterEditing(source: ChapterSource) {
  const { form, write, refetch, ...shown } = useChapterForm(source)
  const { tellFailure, takeBackFailure } = useFailureToast(`chapters-${source.attachmentId}`)
  const [mode, setMode] = useState<'view' | 'starting' | 'edit'>('view')
  const [writtenId, setWrittenId] = useState<string>()
  const { save, isSaving } = useSaveRecord({ form, onSaved: () => setMode('view') })
  const saving = useRef<Promise<boolean>>(undefined)

  /**
   * Resolves with whether the server has all that was changed by now. What has come too late for a save that is under way
   * takes another one.
   */
  async function saveAll(): Promise<boolean> {
    const underWay = saving.current
    if (underWay) return (await underWay) && (!form.isChanged() || saveAll())
    saving.current = save().finally(() => {
      saving.current = undefined
    })
    return saving.current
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
    saveAll,
  }
}
