import { useLatest } from 'kits/react-tools/useLatest'
import { useOutsideChange } from 'kits/react-tools/useOutsideChange'
import { useStore } from 'kits/react-tools/useStore'
import { useEffect, useLayoutEffect, useMemo, useState } from 'react'
import { useInFlightAttachments } from '~/_components/Post/InFlightAttachments/InFlightAttachmentsContext'
import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'
import { createTextWithImages, type TextOwner } from './createTextWithImages'
import { replaceInlinePlaceholdersWithUrls } from './inlineFiles'

interface Options extends TextOwner {
  /** By it a field that comes back while its images upload finds its text. */
  name?: string
  /** As it is stored. */
  value: string
  savedAttachments: Attachment[]
}

/** The text of a field with the images on their way into it. */
export function useTextWithImages({ name, value, savedAttachments, ...handlers }: Options) {
  const uploads = useInFlightAttachments(({ addPendingFileItems, removePendingFileItem }) => ({
    addPendingFileItems,
    removePendingFileItem,
  }))
  const items = useInFlightAttachments(({ pendingFileItems }) =>
    pendingFileItems.filter(({ text, fieldName }) => text && fieldName === name),
  )
  const [text] = useState(() => {
    const left = name && items.find((item) => item.text?.isAt(value))?.text
    return left || createTextWithImages({ uploads, fieldName: name, html: value, savedAttachments })
  })
  const pending = useMemo(() => items.filter((item) => item.text === text), [items, text])

  const noteReport = useOutsideChange(value, text.take)
  const latest = useLatest({ ...handlers, pending, noteReport })
  useEffect(() => {
    const end = text.show({
      onChange(html) {
        latest.current.noteReport(html)
        latest.current.onChange(html)
      },
      onImageInsert: (...image) => latest.current.onImageInsert(...image),
      onImageRemove: (address) => latest.current.onImageRemove(address),
      isStillWanted: (html) => latest.current.isStillWanted(html),
    })
    return () => {
      end()
      // Nobody could send a failed one again, or give it up, and it would keep the post from being published.
      for (const { id, upload } of latest.current.pending) {
        const dropFailed = () => {
          if (!text.isShown && upload.get().error) uploads.removePendingFileItem(id)
        }
        upload.subscribe(dropFailed)
        dropFailed()
      }
    }
  }, [text, uploads, latest])
  useLayoutEffect(() => text.know(savedAttachments), [text, savedAttachments])

  const { html, inlineFiles } = useStore(text, (state) => state)
  const shown = useMemo(() => replaceInlinePlaceholdersWithUrls(html, inlineFiles), [html, inlineFiles])
  return { text, shown, pending }
}
