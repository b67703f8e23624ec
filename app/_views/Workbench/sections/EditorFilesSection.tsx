import { useState } from 'react'
import { CustomEditor } from '~/_components/FormElements/RichTextEditor/customEditorIndex'
import { TextareaAddEditMode } from '~/_components/Post/fieldTypes/PostTextarea/postTextareaIndex'
import { InFlightAttachmentsContextProvider } from '~/_components/Post/InFlightAttachments/InFlightAttachmentsContext'
import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'
import { Code } from '../Code'
import { Section } from '../Section'

/** Images show from the device until they are stored; the text is told without them meanwhile. */
function PostEditor() {
  const [html, setHTML] = useState('')
  const [images, setImages] = useState<Attachment[]>([])
  return (
    <InFlightAttachmentsContextProvider mode="edit">
      <TextareaAddEditMode
        label={{ input: 'Post' }}
        value={html}
        onChange={setHTML}
        savedAttachments={images}
        onImageInsert={(image) => setImages((before) => [...before, image])}
      />
      <Code value={{ html, images: images.map(({ url }) => url) }} />
    </InFlightAttachmentsContextProvider>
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
