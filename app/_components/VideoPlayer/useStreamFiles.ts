import { useLatest } from 'kits/react-tools/useLatest'
import { useLayoutEffect, useRef, useState } from 'react'
import type { VideoProperties } from '~/graphql/hooks/attachments/query/attachmentsQueryHooksIndex'
import { untilAnswered } from '~/graphql/polyfill/untilAnswered'
import { getHlsFilesMap } from './hlsFilesMap'
import type { ProvisionedVideoProps } from './ProvisionedVideo'

export interface StreamFiles {
  /** Where a file that a playlist names is to be had now: addresses expire. */
  find: (file: string) => string
  /** Has the server tell the addresses anew, and what else there is to say of the film. */
  read: () => Promise<VideoProperties>
  /** The same for a player that is under way: asks until the server has answered, and never rejects. */
  readOnceReachable: (signal: AbortSignal) => Promise<void>
}

type Film = Pick<ProvisionedVideoProps, 'attachmentId' | 'typeSpecificProps' | 'useLazyAttachmentHook'>

/** The files of a film's stream, as the server told them last. */
export function useStreamFiles({ attachmentId, typeSpecificProps, useLazyAttachmentHook }: Film) {
  const newest = useRef(typeSpecificProps)
  useLayoutEffect(() => {
    newest.current = typeSpecificProps
  }, [typeSpecificProps])

  const { getAttachment } = useLazyAttachmentHook()
  const ask = useLatest(() => getAttachment({ attachmentId }))
  const [files] = useState<StreamFiles>(() => {
    const read = async () => {
      const { getAttachment: film } = await ask.current()
      if (film?.typeSpecificProps) newest.current = film.typeSpecificProps
      return newest.current
    }
    return {
      find: (file) => getHlsFilesMap(newest.current).get(file) ?? file,
      read,
      async readOnceReachable(signal) {
        await untilAnswered(read, signal).catch(() => {})
      },
    }
  })
  return files
}
