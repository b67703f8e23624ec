import { pastedFiles } from 'kits/editor/paste/pastedFiles'
import { plainTextToHTML } from 'kits/editor/paste/plainTextToHTML'
import { Column, styled } from 'kits/settings-theme/themeIndex'
import type { ClipboardEvent, ComponentPropsWithRef } from 'react'
import { EditorPlace } from '~/_components/FormElements/RichTextEditor/EditorPlace'
import { FileDropzone } from '~/_components/Post/fieldTypes/FileAttachments/FileDropzone'
import type { PickedFile } from '~/graphql/hooks/posts/mutations/startUpload'
import { useCommentWriting } from './GlobalCommentContext'

function useAddFiles() {
  const writing = useCommentWriting()
  return (files: PickedFile[]) => {
    const { pendingFileItems, addPendingFileItems } = writing.getUploads().get()
    const last = pendingFileItems.length ? undefined : writing.get().content.attachments.at(-1)?.id
    addPendingFileItems(
      files.map((file) => ({ file, id: crypto.randomUUID() })),
      last,
    )
  }
}

/** Takes files before the form's code is there. */
export function FilesFirst(zone: { isCover?: boolean; onFiles?: () => void }) {
  const takeFiles = useAddFiles()
  const addFiles = (files: PickedFile[]) => {
    takeFiles(files)
    zone.onFiles?.()
  }
  return <FileDropzone onDrop={addFiles} isFlat isCover={zone.isCover} />
}

/** Looks like the form of a comment until its code is there. */
export const FormPlace = () => (
  <Column>
    <EditorPlace hasDefaultMinHeight={false}>&nbsp;</EditorPlace>
    <FilesFirst />
  </Column>
)

/** Of the editor with one line, in px. */
const EDITOR_HEIGHT = 118

/** Holds the first words and the form beneath, whose editor comes in steps: it is as high from the first one on. */
export const FormFrame = styled('div')({
  position: 'relative',
  scrollMarginTop: '1rem',
  '&:has(> [data-over-editor]) > div > :first-of-type': { minHeight: EDITOR_HEIGHT },
})

const Text = styled('textarea')(({ theme: { color, focusVisible } }) => ({
  display: 'block',
  boxSizing: 'border-box',
  width: '100%',
  height: '2.875rem',
  padding: '0.75rem',
  border: `1px solid ${color.neutral[300]}`,
  borderRadius: 6,
  background: color.white,
  color: color.neutral[600],
  font: 'inherit',
  lineHeight: '1.25rem', // leaves a single line no reason to scroll
  resize: 'none',
  '&[data-over-editor]': {
    position: 'absolute',
    zIndex: 1,
    inset: '0 0 auto',
    height: EDITOR_HEIGHT,
  },
  '&:focus-visible': focusVisible,
}))

/** Lines are paragraphs, as the editor makes them. Without a letter there is no text. */
const toHTML = (text: string) => {
  const lines = text ? text.split('\n') : []
  return lines.map((line) => `<p>${plainTextToHTML(line) || '<br>'}</p>`).join('')
}

interface FirstWordsProps extends ComponentPropsWithRef<'textarea'> {
  /** The form is drawn beneath; else this is one line by itself. */
  isOverEditor: boolean
}

/** Takes what is typed until the editor can. */
export function FirstWords({ isOverEditor, ...field }: FirstWordsProps) {
  const writing = useCommentWriting()
  const addFiles = useAddFiles()
  const handlePaste = (event: ClipboardEvent) => {
    const files = pastedFiles(event.clipboardData)
    if (!files.length) return
    event.preventDefault()
    addFiles(files)
  }
  return (
    <Text
      {...field}
      data-over-editor={isOverEditor || undefined}
      aria-label={field.placeholder}
      onPaste={handlePaste}
      onChange={({ target }) => writing.change(writing.get().key, { body: toHTML(target.value) })}
    />
  )
}
