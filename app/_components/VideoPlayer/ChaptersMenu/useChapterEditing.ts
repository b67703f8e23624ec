import { useFailureToast } from 'kits/toasts/toastIndex'
import { useRef, useState } from 'react'
import type { useUpdateVideoChapters } from '~/graphql/hooks/attachments/mutation/useUpdateVideoChapters'
import type { useVideoChapters } from '~/graphql/hooks/attachments/query/useVideoChapters'
import { useChapterList } from './useChapterList'

export interface ChapterSource {
  attachmentId: number
  useVideoChaptersHook: typeof useVideoChapters
  useUpdateVideoChaptersHook: typeof useUpdateVideoChapters
}

/** The chapters of a film, and how their edit goes. Failures are told; they end no edit. */
export function useChapterEditing({ attachmentId, useVideoChaptersHook, useUpdateVideoChaptersHook }: ChapterSource) {
  const { data, loading, error, refetch } = useVideoChaptersHook({ attachmentId })
  const { updateVideoChapters, loading: isSaving } = useUpdateVideoChaptersHook({ attachmentId })
  const { save, ...list } = useChapterList(data)
  const { tellFailure, takeBackFailure } = useFailureToast(`chapters-${attachmentId}`)
  const [mode, setMode] = useState<'view' | 'starting' | 'edit'>('view')
  const saving = useRef<Promise<boolean>>(undefined)

  const saveNow = async () => {
    takeBackFailure()
    try {
      await save((chapters) => updateVideoChapters({ chapters, type: data?.type ?? undefined }))
      setMode('view')
      return true
    } catch (failure) {
      tellFailure(failure)
      return false
    }
  }

  return {
    ...list,
    loading,
    error,
    readAgain: refetch,
    isSaving,
    isStarting: mode === 'starting',
    inEditMode: mode === 'edit' || list.isChanged,
    /** Others may have changed the chapters since they were read, and a save replaces them all. */
    async startEditing() {
      takeBackFailure()
      setMode('starting')
      try {
        await refetch()
        setMode((now) => (now === 'starting' ? 'edit' : now))
      } catch (failure) {
        setMode('view')
        tellFailure(failure)
      }
    },
    /** Of no effect while there are changes. */
    endEditing: () => setMode('view'),
    /** Resolves with whether the server has taken them. */
    saveAll() {
      saving.current ??= saveNow().finally(() => {
        saving.current = undefined
      })
      return saving.current
    },
  }
}
