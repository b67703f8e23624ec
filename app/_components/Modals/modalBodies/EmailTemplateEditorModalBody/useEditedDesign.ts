import { isEqual } from 'es-toolkit'
import { useEffect, useRef } from 'react'
import type { MailDesign, MailDesigner } from '~/_components/EmailEditor/mailDesigner'
import { uploadDesignImage } from './uploadDesignImage'

const askFor = (designer: MailDesigner) => new Promise<MailDesign>((resolve) => designer.saveDesign(resolve))

/** Has the designer edit a design. */
export function useEditedDesign(designer: MailDesigner | undefined, designTemplate: MailDesign) {
  /** The designer adds to what it loads: only what it gives back can be compared. */
  const first = useRef<Promise<MailDesign>>(undefined)
  const isChanged = useRef(false)
  const uploads = useRef(new Set<Promise<unknown>>())

  // biome-ignore lint/correctness/useExhaustiveDependencies: what is edited is the design of the beginning
  useEffect(() => {
    if (!designer) return
    designer.loadDesign(structuredClone(designTemplate))
    first.current = askFor(designer)
    designer.registerCallback('image', (...image) => {
      const upload = Promise.resolve(uploadDesignImage(...image))
      uploads.current.add(upload)
      upload.catch(() => {}).finally(() => uploads.current.delete(upload))
      return upload
    })
    designer.addEventListener('design:updated', async () => {
      isChanged.current = true
      isChanged.current = !isEqual(await askFor(designer), await first.current)
    })
  }, [designer])

  return {
    isUnsaved: () => isChanged.current || uploads.current.size > 0,
    /** With the pictures that are still on their way. Nothing when it is as it was. */
    async getChanged() {
      await Promise.allSettled(uploads.current)
      const design = await askFor(designer!)
      return isEqual(design, await first.current) ? undefined : design
    },
  }
}
