import { useState } from 'react'
import { getRestClient } from '~/_helpers/getRestClient'
import { useChange } from '~/graphql/polyfill/useChange'

/** Sends a form, and tells how many percent of it have left. What is answered doesn't matter, be it nothing. */
export function useFormUpload() {
  const [progressValue, setProgressValue] = useState(0)
  const [upload, state] = useChange((_, path: string, parts: Record<string, string | File | undefined>) => {
    const form = new FormData()
    for (const [name, part] of Object.entries(parts)) if (part !== undefined) form.append(name, part)
    setProgressValue(0)
    return getRestClient().post(path, form, {
      onUploadProgress: ({ loaded, total }) => setProgressValue(Math.round((100 * loaded) / total)),
    })
  })
  return { upload, progressValue, ...state }
}
