import { changeImages, NO_IMAGE } from 'kits/editor/imageAddresses'
import { releaseLocalFile } from 'kits/editor/localFiles'
import { createStore } from 'kits/react-tools/createStore'
import { isLocalAddress } from '~/_components/IconPicker/isLocalAddress'
import { findInlineImages } from '~/_components/Post/GlobalAttachments/inlineImages'
import type { InFlightAttachments } from '~/_components/Post/InFlightAttachments/createInFlightAttachments'
import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'
import { attachmentIds, type InlineFile, replaceInlineImagesWithPlaceholders } from './inlineFiles'
import { fetchImageFile, findImageFile } from './readImageFile'

/** The field that shows the text. */
export interface TextOwner {
  /** Gets the text as it is stored. */
  onChange: (html: string) => void
  onImageInsert: (image: Attachment, inlineFile: InlineFile) => void
  /** Gets the address of a stored image. */
  onImageRemove: (address: string) => void
  /** Asked for an image that is stored after the field has gone: whether this is still the text. */
  isStillWanted: (html: string) => boolean
}

interface Start {
  uploads: Pick<InFlightAttachments, 'addPendingFileItems' | 'removePendingFileItem'>
  fieldName?: string
  /** As it is stored. */
  html: string
  savedAttachments: Attachment[]
}

export type TextWithImages = ReturnType<typeof createTextWithImages>

/**
 * A rich text whose new images are uploaded while its member writes on. Its owner hears of all changes at once, without the
 * images that aren't stored yet. It outlives the field: the uploads know it, and a field that comes back goes on with it.
 */
export function createTextWithImages({ uploads, fieldName, html: start, savedAttachments }: Start) {
  const store = createStore({
    /** As the editor told it last; images may have moved since (`replaceInlinePlaceholdersWithUrls`). */
    html: start,
    inlineFiles: savedAttachments.map((saved): InlineFile => ({ id: '', blobUrl: '', saved })),
  })
  let owner: TextOwner | undefined
  let isShown = false
  let told = start

  const written = (html = store.get().html) => replaceInlineImagesWithPlaceholders(html, store.get().inlineFiles)
  const tell = () => {
    const html = written()
    if (html === told) return
    told = html
    owner?.onChange(html)
  }
  const find = (address: string) =>
    store.get().inlineFiles.find(({ blobUrl, saved }) => blobUrl === address || saved?.url === address)
  const setFiles = (change: (files: InlineFile[]) => InlineFile[]) =>
    store.set({ inlineFiles: change(store.get().inlineFiles) })
  const update = (id: string, change: Partial<InlineFile>) =>
    setFiles((files) => files.map((file) => (file.id === id ? { ...file, ...change } : file)))

  const upload = (id: string, file: File) =>
    uploads.addPendingFileItems([
      {
        ...{ id, file, fieldName, text },
        inline: true,
        onUploaded(saved) {
          if (!isShown && !owner?.isStillWanted(told)) return
          update(id, { saved })
          owner?.onImageInsert(saved, store.get().inlineFiles.find((each) => each.id === id)!)
          tell()
        },
      },
    ])

  async function add(address: string) {
    if (find(address)) return
    const id = crypto.randomUUID()
    setFiles((files) => [...files, { id, blobUrl: address }])
    const local = findImageFile(address)
    if (local) return upload(id, local) // at once: nobody may publish without it
    const file = await fetchImageFile(address)
    if (!find(address)) return // taken out meanwhile
    if (file) upload(id, file)
    else if (isLocalAddress(address)) update(id, { isCancelled: true })
  }

  const text = {
    ...store,
    addImages(addresses: string[]) {
      for (const address of addresses) if (address) void add(address)
    },
    /** The editor has another text. */
    report(html: string) {
      store.set({ html })
      // undoing may bring back what was taken out during its upload
      changeImages(html, (address) => void (isLocalAddress(address) && add(address)))
      tell()
    },
    /** An image has gone from the editor. */
    removeImage(address: string) {
      const file = find(address)
      if (file?.isCancelled) return
      if (!file || file.saved) return owner?.onImageRemove(file?.saved?.url ?? address)
      setFiles((files) => files.filter((each) => each !== file))
      uploads.removePendingFileItem(file.id)
    },
    /** The member gives an upload up. */
    cancel(id: string) {
      update(id, { isCancelled: true })
      uploads.removePendingFileItem(id)
      tell()
    },
    /** The owner has another text. Images on their way stay in it. */
    take(next: string) {
      told = next
      const { html, inlineFiles } = store.get()
      const unfinished = inlineFiles.filter(
        ({ blobUrl, saved, isCancelled }) =>
          isLocalAddress(blobUrl) && !saved && !isCancelled && html.includes(blobUrl),
      )
      if (!unfinished.length) return store.set({ html: next })
      // Where only stored images have gone, as by the post's list of files, the others keep their places.
      const left = findInlineImages(next)
      const idOf = attachmentIds(inlineFiles)
      const rest = changeImages(html, (address) => {
        const id = idOf(address)
        return id === undefined || left.includes(id) ? undefined : NO_IMAGE
      })
      const images = unfinished.map(({ blobUrl }) => `<p><img class="fr-dii" src="${blobUrl}"></p>`)
      store.set({ html: written(rest) === next ? rest : next + images.join('') })
    },
    /** Images of these may come into the text too. */
    know(attachments: Attachment[]) {
      const fresh = attachments.filter(
        ({ id, url }) => !store.get().inlineFiles.some(({ saved }) => saved?.id === id && saved.url === url),
      )
      if (fresh.length) setFiles((files) => [...files, ...fresh.map((saved) => ({ id: '', blobUrl: '', saved }))])
    },
    isAt: (html: string) => html === told,
    /** A field shows the text, until it calls what this returns. */
    show(by: TextOwner) {
      owner = by
      isShown = true
      return () => {
        isShown = false
        for (const { blobUrl, saved } of store.get().inlineFiles) if (saved && blobUrl) releaseLocalFile(blobUrl)
      }
    },
    get isShown() {
      return isShown
    },
  }
  return text
}
