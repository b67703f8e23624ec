import { difference } from 'es-toolkit'
import { createContext, type ReactNode, useContext, useMemo, useState } from 'react'
import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'
import { usePostContextState, usePostContextStore } from '../PostContext/PostContext'
import { ActionTypes } from '../PostContext/reducer'
import type { FormEntry } from '../PostContext/types'
import { findInlineImages, takeInlineImageOut } from './inlineImages'
import { createReaderOfVisible, readAttachments, readTexts } from './readAttachments'
import { type Attachments, useGlobalAttachmentManagement } from './useGlobalAttachmentManagement'

type Management = ReturnType<typeof useGlobalAttachmentManagement>
interface GlobalAttachments extends Omit<Management, 'onTextareaChange'> {
  /** Told before a field gets another text. An image that no field shows any more leaves the post, and comes back with it. */
  onTextareaChange: (html: string, fieldName: string) => void
  /** The list has been edited. What isn't in it, since no text shows it, stays for those who undo. */
  onChange: (attachments: Attachments) => void
}

const GlobalAttachmentsContext = createContext<GlobalAttachments | undefined>(undefined)

/** The files of the post around, without the images that no text shows; nothing outside a post. */
export const useGlobalAttachmentContext = () => useContext(GlobalAttachmentsContext)

/** Keeps the post's files and the images within its texts together. */
export function GlobalAttachmentsContextProvider({ children }: { children?: ReactNode }) {
  const post = usePostContextStore()
  const [readVisible] = useState(createReaderOfVisible)
  const attachments = usePostContextState(readVisible)

  const { allAttachments, onInlineImageInsert, onRemoveFile, onTextareaChange, onImageRemoveByUrl } =
    useGlobalAttachmentManagement({
      state: { content: { attachments } },
      dispatchNewAttachmentsToState(change) {
        const files = readAttachments(post.get())
        const next = change(files)
        if (next === files) return
        post.get().dispatch({ type: ActionTypes.updateContent, contentUpdates: { attachments: next } })
      },
      dispatchTextareaUpdatesToState(id) {
        const formUpdates: Record<string, FormEntry> = {}
        for (const [name, text] of readTexts(post.get())) {
          const value = takeInlineImageOut(text, id)
          if (value !== text) formUpdates[name] = { value }
        }
        if (Object.keys(formUpdates).length) post.get().dispatch({ type: ActionTypes.updateForm, formUpdates })
      },
    })

  const context = useMemo<GlobalAttachments>(
    () => ({
      ...{ allAttachments, onInlineImageInsert, onRemoveFile, onImageRemoveByUrl },
      onTextareaChange(html, fieldName) {
        const texts = readTexts(post.get())
        const before = texts.find(([name]) => name === fieldName)?.[1] ?? ''
        const left = [html, ...texts.flatMap(([name, text]) => (name === fieldName ? [] : text))].flatMap(
          findInlineImages,
        )
        onTextareaChange(html, difference(findInlineImages(before), left))
      },
      onChange(files) {
        const isHidden = ({ id }: Attachment) => ![...allAttachments, ...files].some((file) => file.id === id)
        const attachments = [...files, ...readAttachments(post.get()).filter(isHidden)]
        post.get().dispatch({ type: ActionTypes.updateContent, contentUpdates: { attachments } })
      },
    }),
    [post, allAttachments, onInlineImageInsert, onRemoveFile, onTextareaChange, onImageRemoveByUrl],
  )
  return <GlobalAttachmentsContext value={context}>{children}</GlobalAttachmentsContext>
}
