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
  /** The file behind which it was chosen, stored or on its way. */
  after?: number | string
  /** Progress, error and `retry`: `useUpload(item.upload)`, or the element `UploadProgress`, shows it. */
  upload: Upload
}

/** Puts a stored file into its list: behind the one with the id `after`, or in front without it. */
export type TakeFile = (file: FileItem, { id, after }: Pick<PendingFileItem, 'id' | 'after'>) => void

export interface InFlightAttachments {
  /** Changes when files come and go, not with their progress. */
  pendingFileItems: PendingFileItem[]
  /** Files are on their way, or have failed. */
  hasPendingFileUploads: boolean
  /**
   * Starts the uploads, each once: elements only show them, and may come and go. The first file goes behind `last`, by
   * default the last one that is on its way to the same list, and each of the others behind the one before it.
   */
  addPendingFileItems: (items: NewFileItem[], last?: PendingFileItem['after']) => void
  /** The server's answer, if one still comes, is nobody's then. */
  removePendingFileItem: (id: string) => void
  removeAllPendingFileItems: () => void
  /** For lists: `take` gets each file of the list as soon as it is stored. Ends with the returned function. */
  receiveFileItems: (fieldName: string | undefined, take: TakeFile) => () => void
}

/**
 * `tellPending` gets the names of the files that are waited for. Uploads that send nothing show picked files, which stay on the
 * device and keep nobody waiting.
 */
export function createInFlightAttachments(tellPending: (names: string[]) => void, sendsNothing = false) {
  const lists = new Map<string | undefined, TakeFile>()
  const getItems = () => store.get().pendingFileItems
  /** Files of a field that is no longer shown keep nobody waiting; they join it if it comes back. */
  const counts = ({ inline, fieldName }: PendingFileItem) => inline || lists.has(fieldName)

  const setItems = (pendingFileItems: PendingFileItem[]) => {
    const pending = sendsNothing ? [] : pendingFileItems.filter(counts)
    store.set({ pendingFileItems, hasPendingFileUploads: pending.length > 0 })
    tellPending(pending.map(({ file }) => file.name))
  }
  /** What was chosen after the item stands behind `successor` from now on. */
  const takeOut = (id: string, successor: PendingFileItem['after']) =>
    setItems(
      getItems().flatMap((item) => {
        if (item.id === id) return []
        return item.after === id ? { ...item, after: successor } : item
      }),
    )

  /** Those between it and the item are still on their way. */
  function findStoredBefore({ after }: PendingFileItem): PendingFileItem['after'] {
    const before = getItems().find(({ id }) => id === after)
    return before ? findStoredBefore(before) : after
  }
  function handOver() {
    const item = getItems().find(
      ({ inline, fieldName, upload }) => !inline && lists.has(fieldName) && upload.get().data,
    )
    if (!item) return
    const file = savedAttachmentToFileItem(item.upload.get().data!)
    lists.get(item.fieldName)!(file, { id: item.id, after: findStoredBefore(item) })
    takeOut(item.id, file.id)
    handOver()
  }

  const handleStored = (id: string, attachment: Attachment) => {
    const item = getItems().find((item) => item.id === id)
    if (!item?.inline) return handOver()
    item.onUploaded?.(attachment)
    store.get().removePendingFileItem(id)
  }

  const store = createStore<InFlightAttachments>({
    pendingFileItems: [],
    hasPendingFileUploads: false,
    addPendingFileItems(items, last) {
      const all = [...getItems()]
      for (const item of items) {
        if (item.inline && sendsNothing) continue // its text shows it already
        const before = all.findLast(({ inline, fieldName }) => !inline && fieldName === item.fieldName)?.id
        const upload = sendsNothing
          ? idleUpload
          : startUpload(item.file, (attachment) => handleStored(item.id, attachment))
        all.push({ ...item, after: item === items[0] ? (last ?? before) : before, upload })
      }
      setItems(all)
    },
    removePendingFileItem: (id) => takeOut(id, getItems().find((item) => item.id === id)?.after),
    removeAllPendingFileItems: () => setItems([]),
    receiveFileItems(fieldName, take) {
      lists.set(fieldName, take)
      setItems(getItems())
      handOver()
      return () => {
        if (lists.get(fieldName) !== take) return
        lists.delete(fieldName)
        setItems(getItems())
      }
    },
  })
  return store
}
