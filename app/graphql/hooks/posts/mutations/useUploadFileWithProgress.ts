import { useStore } from 'kits/react-tools/useStore'
import { useEffect, useMemo, useRef, useState } from 'react'
import { useTranslation } from '~/_translate/TranslationContext'
import { idleUpload, type PickedFile, startUpload, type Upload, type UploadState } from './startUpload'

const everything = (state: UploadState) => state

/** An upload that was started elsewhere. */
export function useUpload(upload: Upload) {
  const { error, ...state } = useStore(upload, everything)
  const { translate } = useTranslation()
  const message = error && translate(error)
  return { ...state, error: useMemo(() => (message ? new Error(message) : null), [message]), retry: upload.retry }
}

/** Sends a file as a draft attachment as soon as it is given one. */
export function useUploadFileWithProgress({ file }: { file?: PickedFile | null }) {
  const [upload, setUpload] = useState(idleUpload)
  const started = useRef<typeof file>(null)
  useEffect(() => {
    if (!file || started.current === file) return
    started.current = file
    setUpload(startUpload(file))
  }, [file])
  return useUpload(upload)
}
