import { createStore } from 'kits/react-tools/createStore'
import {
  type Attachment,
  idleUpload,
  type PickedFile,
  startUpload,
  type Upload,
} from '~/graphql/hooks/posts/mutations/startUpload'
import { type FileItem, savedAttachmentToFileItem } from '../fieldTypes/FileAttachments/FileItem'
import type { TextWithImages } from '../fieldTypes/PostTextarea/createTextWithImages'

export interface NewFileItem {
  /** Made by whoever adds it. */
  id: string
  file: PickedFile
  /** The list of this name gets the file once it is stored; lists that belong to no field have none. */
  fieldName?: string
  /** An image within a text. It belongs to no list: its owner gets it by `onUploaded`. */
  inline?: boolean
  /** For inline images: the text that waits for them. Its field may go and come back meanwhile. */
  text?: TextWithImages
  /**
   * For inline images: tells of the stored file as soon as it is there. The item leaves by itself right after that, so what
   * the owner writes into the post now is there before anybody may publish. An owner that gives an
   * upload up takes its item out by `removePendingFileItem`; then this is never called.
   */
  onUploaded?: (attachment: Attachment) => void
}

export interface PendingFileItem extends NewFileItem {
  /** Progress, error and `retry`: `useUpload(item.upload)`, or the element `UploadProgress`, shows it. */
  upload: Upload
}

export interface InFlightAttachments {
  /** Changes when files come and go, not with their progress. */
  pendingFileItems: PendingFileItem[]
  /** Files are on their way, wait for others, or have failed. */
  hasPendingFileUploads: boolean
  /** Starts the uploads, each once: elements only show them, and may come and go. */
  addPendingFileItems: (items: NewFileItem[]) => void
  /** The server's answer, if one still comes, is nobody's then. */
  removePendingFileItem: (id: string) => void
  removeAllPendingFileItems: () => void
  /** For lists: `take` gets the list's finished files, in the order in which they were added. Ends with the returned function. */
  receiveFileItems: (fieldName: string | undefined, take: (items: FileItem[]) => void) => () => void
}

/** Those that send nothing show picked files, which stay on the device and keep nobody waiting. */
export function createInFlightAttachments(tellPending: (hasPending: boolean) => void, sendsNothing = false) {
  const lists = new Map<string | undefined, (items: FileItem[]) => void>()
  /** Files of a field that is no longer shown keep nobody waiting; they join it if it comes back. */
  const counts = ({ inline, fieldName }: PendingFileItem) => inline || lists.has(fieldName)

  const setItems = (pendingFileItems: PendingFileItem[]) => {
    const hasPendingFileUploads = !sendsNothing && pendingFileItems.some(counts)
    store.set({ pendingFileItems, hasPendingFileUploads })
    tellPending(hasPendingFileUploads)
  }
  const keepItems = (keep: (item: PendingFileItem) => boolean) => {
    setItems(store.get().pendingFileItems.filter(keep))
    handOver()
  }

  /** Finished files wait for all others: only then is the order of each list known. */
  function handOver() {
    const items = store.get().pendingFileItems.filter(counts)
    if (!items.length || items.some(({ inline, upload }) => inline || !upload.get().data)) return
    for (const [fieldName, take] of lists) {
      const files = items.filter((item) => item.fieldName === fieldName).map(({ upload }) => upload.get().data!)
      if (files.length) take(files.map(savedAttachmentToFileItem))
    }
    setItems(store.get().pendingFileItems.filter((item) => !items.includes(item)))
  }

  const handleStored = (id: string, attachment: Attachment) => {
    const item = store.get().pendingFileItems.find((item) => item.id === id)
    if (!item?.inline) return handOver()
    item.onUploaded?.(attachment)
    store.get().removePendingFileItem(id)
  }

  const store = createStore<InFlightAttachments>({
    pendingFileItems: [],
    hasPendingFileUploads: false,
    addPendingFileItems: (items) =>
      setItems([
        ...store.get().pendingFileItems,
        ...items
          .filter(({ inline }) => !(inline && sendsNothing)) // its text shows it already
          .map((item) => ({
            ...item,
            upload: sendsNothing
              ? idleUpload
              : startUpload(item.file, (attachment) => handleStored(item.id, attachment)),
          })),
      ]),
    removePendingFileItem: (id) => keepItems((item) => item.id !== id),
    removeAllPendingFileItems: () => keepItems(() => false),
    receiveFileItems(fieldName, take) {
      lists.set(fieldName, take)
      keepItems(() => true)
      return () => {
        if (lists.get(fieldName) !== take) return
        lists.delete(fieldName)
        keepItems(() => true)
      }
    },
  })
  return store
}
