import { usePreviewUrl } from 'kits/editor/attachments/usePreviewUrl'
import { useEffect, useState } from 'react'
import type { PickedFile } from '~/graphql/hooks/posts/mutations/startUpload'

/** A picked image's local address and size, as soon as both are known: nothing jumps then. */
export function usePickedImage(file?: PickedFile) {
  const src = usePreviewUrl(file)
  const [loaded, setLoaded] = useState<{ src: string; width: number; height: number }>()
  useEffect(() => {
    if (!src) return
    const image = new Image()
    image.onload = () => setLoaded({ src, width: image.naturalWidth, height: image.naturalHeight })
    image.src = src
    return () => {
      image.onload = null
    }
  }, [src])
  return loaded?.src === src ? loaded : undefined
}
