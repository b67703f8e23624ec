import { useState } from 'react'
import { CustomEditor } from '~/_components/FormElements/RichTextEditor/customEditorIndex'
import { Code } from '../Code'
import { Section } from '../Section'

/** What editors do with files: a post's takes images into its text, a chat's uploads them. */
export function EditorFilesSection() {
  const [html, setHTML] = useState('')
  const [images, setImages] = useState<string[]>([])
  return (
    <Section title="Files in editors" isWide>
      <CustomEditor
        label="Post"
        value={html}
        onChange={setHTML}
        onImageInsert={(inserted) => setImages((before) => [...before, ...inserted.map(({ src }) => src)])}
        onImageRemove={(src) => setImages((before) => before.filter((image) => image !== src))}
      />
      <Code value={{ html, images }} />
      <CustomEditor label="Message" roomId={1} toolbarBottom hasMaxHeight enableRoomImagePasteFormatter />
    </Section>
  )
}
