import { pastedFiles } from 'kits/editor/paste/pastedFiles'
import { plainTextToHTML } from 'kits/editor/paste/plainTextToHTML'
import { Column, styled } from 'kits/settings-theme/themeIndex'
import { type ClipboardEvent, type ComponentPropsWithRef, type RefObject, useLayoutEffect } from 'react'
import { EditorPlace } from '~/_components/FormElements/RichTextEditor/EditorPlace'
import { MessageHTMLContent } from '~/_components/HTMLContent/MessageHTMLContent'
import { FileDropzone } from '~/_components/Post/fieldTypes/FileAttachments/FileDropzone'
import type { PickedFile } from '~/graphql/hooks/posts/mutations/startUpload'
import { useCommentWriting, useGlobalCommentContext } from './GlobalCommentContext'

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

/** The words grow beneath the field in which they are typed, and it with them. */
function PlaceOfWords() {
  const body = useGlobalCommentContext(({ content }) => content.body)
  return (
    <EditorPlace hasDefaultMinHeight={false}>
      {body ? <MessageHTMLContent textContent={body} shouldEmbedLinks={undefined} /> : '\u00a0'}
    </EditorPlace>
  )
}

/** Looks like the form of a comment until its code is there. */
export const FormPlace = ({ isBegun }: { isBegun: boolean }) => (
  <Column>
    {isBegun ? <PlaceOfWords /> : <EditorPlace hasDefaultMinHeight={false}>&nbsp;</EditorPlace>}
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
  '&:has(> [data-over-editor]) [data-words-of-place]': { visibility: 'hidden' },
})

/** Has the first words cover all of the editor, or of what stands for it, which grows with them. */
export function useHeightOfEditor(frame: RefObject<HTMLElement | null>, isCovered: boolean) {
  useLayoutEffect(() => {
    if (!isCovered) return
    const { current: element } = frame
    const watch = new ResizeObserver(() => {
      const editor = element!.firstElementChild?.firstElementChild as HTMLElement | null | undefined
      element!.style.setProperty('--editor-height', `${editor?.offsetHeight ?? EDITOR_HEIGHT}px`)
    })
    watch.observe(element!)
    return () => watch.disconnect()
  }, [frame, isCovered])
}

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
  '&::placeholder': { color: color.neutral[500], opacity: 1 }, // as in the editor
  '&[data-over-editor]': {
    position: 'absolute',
    zIndex: 1,
    inset: '0 0 auto',
    height: `var(--editor-height, ${EDITOR_HEIGHT}px)`,
    // Each word stands where the editor will have it. Above them is the place of its tools.
    padding: '0.5rem 0.75rem 2.5rem',
    scrollPaddingBottom: '2.5rem',
    borderTop: '45px solid transparent',
    background: `linear-gradient(${color.neutral[300]} 1px, ${color.white} 0) border-box`,
    lineHeight: 1.5,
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
