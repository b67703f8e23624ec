import type { MediaFile } from 'kits/session-native/nativeShell'
import { useCallback, useState } from 'react'
import { uploadFile } from '~/_helpers/uploadFile'

interface ImageUpload<Answer> {
  uploadRelativePath: string
  fileKey: string
  /** Makes the stored image the member's own. */
  onStored: (answer: Answer) => Promise<unknown>
}

/** Sends an image; `error` tells whether any of the uploads has failed so far. */
export function useImageUpload<Answer>({ uploadRelativePath, fileKey, onStored }: ImageUpload<Answer>) {
  const [loading, setLoading] = useState(false)
  const [error, setError] = useState(false)

  const upload = useCallback(
    async (file: File | MediaFile) => {
      setLoading(true)
      try {
        const answer = await uploadFile<Answer & { error?: unknown }>({ file, uploadRelativePath, fileKey })
        if (answer?.error) setError(true)
        else await onStored(answer)
      } catch {
        setError(true)
      }
      setLoading(false)
    },
    [uploadRelativePath, fileKey, onStored],
  )
  return { upload, error, loading }
}
