import { plainTextToHTML } from 'kits/editor/paste/plainTextToHTML'
import { styled } from 'kits/settings-theme/themeIndex'
import type { ComponentPropsWithRef } from 'react'
import { EditorPlace } from '~/_components/FormElements/RichTextEditor/EditorPlace'
import { FileDropzone } from '~/_components/Post/fieldTypes/FileAttachments/FileDropzone'
import { useInFlightAttachments } from '~/_components/Post/InFlightAttachments/InFlightAttachmentsContext'
import { useCommentWriting } from './GlobalCommentContext'

const Column = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.5rem' })

/** Looks like the form of a comment, and takes files too, before its code is there. */
export function FormPlace({ onFiles }: { onFiles?: () => void }) {
  const addPendingFileItems = useInFlightAttachments((uploads) => uploads.addPendingFileItems)
  const addFiles = (files: File[]) => {
    addPendingFileItems(files.map((file) => ({ file, id: crypto.randomUUID() })))
    onFiles?.()
  }
  return (
    <Column>
      <EditorPlace hasDefaultMinHeight={false}>&nbsp;</EditorPlace>
      <FileDropzone onDrop={addFiles} isFlat />
    </Column>
  )
}

const Text = styled('textarea')(({ theme: { color, focusVisible } }) => ({
  position: 'absolute',
  zIndex: 1,
  inset: '0 0 auto',
  boxSizing: 'border-box',
  width: '100%',
  height: 118, // that of the editor with one line
  padding: '0.75rem',
  border: `1px solid ${color.neutral[300]}`,
  borderRadius: 6,
  background: color.white,
  color: color.neutral[600],
  font: 'inherit',
  resize: 'none',
  '&:focus-visible': focusVisible,
}))

/** Lies over the editor and takes what is typed until that can. */
export function FirstWords(field: ComponentPropsWithRef<'textarea'>) {
  const writing = useCommentWriting()
  return (
    <Text
      {...field}
      aria-label={field.placeholder}
      onChange={({ target }) => writing.change(writing.get().key, { body: plainTextToHTML(target.value) })}
    />
  )
}
