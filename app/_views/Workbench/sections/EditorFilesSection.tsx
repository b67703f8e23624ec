import { useState } from 'react'
import { CustomEditor } from '~/_components/FormElements/RichTextEditor/customEditorIndex'
import { InlineUpload } from '~/_components/IconPicker/InlineUpload'
import { isLocalAddress } from '~/_components/IconPicker/isLocalAddress'
import { Code } from '../Code'
import { Section } from '../Section'

interface Picture {
  src: string
  /** Once it has been read. */
  file?: File
  /** Once it is stored. */
  url?: string
}

/** Pictures show from the device until all are stored; then the text takes their new addresses. */
function PostEditor() {
  const [html, setHTML] = useState('')
  const [pictures, setPictures] = useState<Picture[]>([])
  const isUploading = pictures.some(({ url }) => !url)
  const value = isUploading ? html : pictures.reduce((text, { src, url }) => text.replaceAll(src, url!), html)

  const add = (picture: Picture) => setPictures((before) => [...before, picture])
  const update = (picture: Picture) =>
    setPictures((before) => before.map((each) => (each.src === picture.src ? { ...each, ...picture } : each)))
  const upload = async ({ src }: HTMLImageElement) => {
    if (!isLocalAddress(src)) return add({ src, url: src })
    add({ src })
    // biome-ignore lint/style/noRestrictedGlobals: a file of this device is asked of no server
    const content = await (await fetch(src)).blob()
    update({ src, file: new File([content], 'picture.png', { type: content.type }) })
  }
  return (
    <div style={{ position: 'relative' }}>
      {pictures.map(
        ({ src, file, url }) =>
          file &&
          !url && (
            <InlineUpload
              key={src}
              inlineFile={{ file }}
              onFileUploaded={(stored) => setTimeout(update, 3000, { src, url: stored.url })} // as over a slow line
            />
          ),
      )}
      <CustomEditor
        label="Post"
        value={value}
        onChange={setHTML}
        doneUploading={!isUploading}
        onImageInsert={(images) => images.forEach((image) => void upload(image))}
      />
      <Code value={{ html: value, images: pictures.map(({ src, url }) => url ?? src) }} />
    </div>
  )
}

/** What editors do with files: a post's takes images into its text, a chat's uploads them. */
export function EditorFilesSection() {
  return (
    <Section title="Files in editors" isWide>
      <PostEditor />
      <CustomEditor label="Message" roomId={1} toolbarBottom hasMaxHeight enableRoomImagePasteFormatter />
    </Section>
  )
}
