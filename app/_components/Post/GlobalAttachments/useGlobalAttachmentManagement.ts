import { useLatest } from 'kits/react-tools/useLatest'
import { useMemo } from 'react'
import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'
import { type FileItem, savedAttachmentToFileItem } from '../fieldTypes/FileAttachments/FileItem'
import { findInlineImages } from './inlineImages'

/** Files as the server returned them, or as lists edit them. */
export type Attachments = (Attachment | FileItem)[]

interface WithAttachments {
  content?: { attachments?: Attachments | null } | null
}

interface AttachmentsOwner {
  saved?: WithAttachments | null
  /** What was changed since. */
  state: WithAttachments
  /** Changes the list as it is at the moment; where `change` returns the same one, nothing is written. */
  dispatchNewAttachmentsToState: (change: (files: Attachments) => Attachments) => void
  /** Takes an attachment's images out of all texts. */
  dispatchTextareaUpdatesToState: (id: number) => void
}

const none: Attachments = []

/** The files of a post or comment, some of which are images within its texts: they come and go with these. */
export function useGlobalAttachmentManagement({ saved, state, ...writers }: AttachmentsOwner) {
  const latest = useLatest(writers)
  const handlers = useMemo(() => {
    /** All that was taken out: undoing brings it back. */
    const removedFiles: Attachments = []
    const change = (next: (files: Attachments) => Attachments) => latest.current.dispatchNewAttachmentsToState(next)
    const takeOut = (isMeant: (file: Attachment) => boolean) =>
      change((files) => {
        const gone = files.filter(isMeant)
        removedFiles.push(...gone)
        return gone.length ? files.filter((file) => !isMeant(file)) : files
      })
    return {
      /** An image has gone from a text. A file of the post's list that was shown there stays in the list. */
      onImageRemoveByUrl: (address: string) => takeOut(({ inline, url }) => !!inline && url === address),
      /** An image of a text is stored. */
      onInlineImageInsert: (image: Attachment) =>
        change((files) => [
          ...files.filter(({ id }) => id !== image.id),
          { ...savedAttachmentToFileItem(image), inline: true },
        ]),
      /** The member has taken an image out of the post's list. */
      onRemoveFile(id: number) {
        takeOut((file) => file.id === id)
        latest.current.dispatchTextareaUpdatesToState(id)
      },
      /** A text is another one now: images have gone from all texts with it, or may have come back. */
      onTextareaChange(html: string, goneIds: number[] = []) {
        if (goneIds.length) takeOut(({ inline, id }) => !!inline && goneIds.includes(id))
        const ids = findInlineImages(html)
        if (!ids.length || !removedFiles.length) return
        change((files) => {
          const missing = ids.filter((id) => !files.some((file) => file.id === id))
          const back = missing.flatMap((id) => removedFiles.find((file) => file.id === id) ?? [])
          return back.length ? [...files, ...back] : files
        })
      },
    }
  }, [latest])
  return { ...handlers, allAttachments: state.content?.attachments ?? saved?.content?.attachments ?? none }
}
