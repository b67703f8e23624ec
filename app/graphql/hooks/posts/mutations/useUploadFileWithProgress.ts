import { useLatest } from 'kits/react-tools/useLatest'
import type { MediaFile } from 'kits/session-native/nativeShell'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { uploadFile } from '~/_helpers/uploadFile'
import { useTranslate } from '~/_translate/useTranslate'

const ATTACHMENT_ENDPOINT = '/v2/attachments.json?status=draft'
const MAX_BYTES = 2_000_000_000

/** What the server says of a file that it has stored. */
export interface StoredAttachment {
  url?: string
  name?: string
  size?: number
  extension?: string
}

interface UploadState {
  data: StoredAttachment | null
  error: Error | null
  loading: boolean
  /** The share that was sent, in whole percent. */
  progressValue: number
}

/** Sends a file as a draft attachment as soon as it is given one. */
export function useUploadFileWithProgress({ file }: { file?: File | MediaFile | null }) {
  const [state, setState] = useState<UploadState>({ data: null, error: null, loading: false, progressValue: 0 })
  const tooBig = useTranslate({ id: 'file_size_error' })
  const failed = useTranslate({ id: 'file_upload_error' })
  const latestFile = useLatest(file)

  const retry = async () => {
    if (!file) return
    const update = (change: Partial<UploadState>) => {
      // an upload can't be called back, but the answer for a replaced file is nobody's any more
      if (latestFile.current === file) setState((before) => ({ ...before, ...change }))
    }
    const fail = (message: string) => update({ error: new Error(message), loading: false })

    update({ error: null, loading: true })
    if (file.size && file.size > MAX_BYTES) return fail(tooBig)
    try {
      const { attachment } = await uploadFile<{ attachment?: StoredAttachment }>({
        file,
        uploadRelativePath: ATTACHMENT_ENDPOINT,
        fileKey: 'attachment',
        onUploadProgress: ({ loaded, total }) => {
          if (total) update({ progressValue: Math.round((100 * loaded) / total) })
        },
      })
      if (attachment) update({ data: attachment, loading: false })
      else fail(failed)
    } catch {
      fail(failed)
    }
  }

  const start = useEffectEvent(retry)
  const started = useRef<typeof file>(null)
  useEffect(() => {
    if (!file || started.current === file) return
    started.current = file
    void start()
  }, [file])

  return { ...state, retry }
}
