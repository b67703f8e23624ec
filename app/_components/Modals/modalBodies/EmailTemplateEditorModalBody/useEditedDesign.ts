import { isEqual } from 'es-toolkit'
import { useLatest } from 'kits/react-tools/useLatest'
import { useFailureText } from 'kits/settings-theme/failureText'
import { useEffect, useRef } from 'react'
import type { MailDesign, MailDesigner } from '~/_components/EmailEditor/mailDesigner'
import { uploadDesignImage } from './uploadDesignImage'

const askFor = (designer: MailDesigner) => new Promise<MailDesign>((resolve) => designer.saveDesign(resolve))

/** Has the designer edit a design; without one it begins with its own empty one. */
export function useEditedDesign(designer?: MailDesigner | null, designTemplate?: MailDesign | null) {
  /** The designer adds to what it loads: only what it gives back can be compared. */
  const first = useRef<Promise<MailDesign>>(undefined)
  const isChanged = useRef(false)
  const uploads = useRef(new Set<Promise<unknown>>())
  const failureText = useLatest(useFailureText())

  // biome-ignore lint/correctness/useExhaustiveDependencies: what is edited is the design of the beginning
  useEffect(() => {
    if (!designer) return
    if (designTemplate) designer.loadDesign(structuredClone(designTemplate))
    first.current = askFor(designer)

    designer.registerCallback('image', (...image) => {
      const upload = uploadDesignImage(...image).catch((failure) => {
        throw new Error(failureText.current(failure)) // the designer shows it
      })
      uploads.current.add(upload)
      const forget = () => void uploads.current.delete(upload)
      upload.then(forget, forget)
      return upload
    })

    let updates = 0
    designer.addEventListener('design:updated', async () => {
      const update = ++updates
      isChanged.current = true
      const isAsBefore = isEqual(await askFor(designer), await first.current)
      if (update === updates) isChanged.current = !isAsBefore
    })
  }, [designer])

  return {
    isUnsaved: () => isChanged.current || uploads.current.size > 0,
    /** Resolves with whether all that are on their way have arrived. */
    async waitForImages() {
      try {
        while (uploads.current.size) await Promise.all(uploads.current)
        return true
      } catch {
        return false
      }
    },
    /** Nothing when it is as it was. */
    async getChanged() {
      const design = await askFor(designer!)
      return isEqual(design, await first.current) ? undefined : design
    },
  }
}
