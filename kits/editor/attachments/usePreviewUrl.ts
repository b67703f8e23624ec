import { getPreviewUrl } from 'kits/session-native/getPreviewUrl'
import { useEffect, useState } from 'react'
import type { PickedFile } from './FileItem'

/** A local address of the file, which lasts until another file comes or the element goes. */
export function usePreviewUrl(file?: PickedFile) {
  const [preview, setPreview] = useState<{ file: PickedFile; url: string }>()
  useEffect(() => {
    if (!file) return
    const url = getPreviewUrl(file)
    setPreview({ file, url })
    return () => URL.revokeObjectURL(url)
  }, [file])
  return preview?.file === file ? preview?.url : undefined
}
