import { plainTextToHTML } from 'kits/editor/paste/plainTextToHTML'
import { lazyPart } from 'kits/loaders/lazyPart'
import { styled } from 'kits/settings-theme/themeIndex'
import { type FocusEvent, useRef, useState } from 'react'
import { EditorPlace } from '~/_components/FormElements/RichTextEditor/EditorPlace'
import { leadTo } from '~/_helpers/leadTo'
import { useTranslate } from '~/_translate/useTranslate'
import type { CommentFormProps } from './CommentForm'
import { useCommentPlace } from './CommentsNavigationContext'
import { hasContent } from './commentContent'
import type { CommentKind } from './commentKinds'
import { useCommentWriting } from './GlobalCommentContext'

const place = (
  <>
    <EditorPlace hasDefaultMinHeight={false} />
    <div style={{ height: '6.5rem' }} />
  </>
)
// Who only reads loads nothing of the editor.
const CommentForm = lazyPart<CommentFormProps>(() => import('./CommentForm'), place)

const Box = styled('div')({ position: 'relative' })
/** Takes what is typed until the editor beneath it can. */
const FirstWords = styled('textarea')(({ theme: { color } }) => ({
  position: 'absolute',
  zIndex: 1,
  inset: '0 0 auto',
  boxSizing: 'border-box',
  width: '100%',
  height: 88,
  padding: '0.75rem',
  border: `1px solid ${color.neutral[300]}`,
  borderRadius: 6,
  background: color.white,
  color: color.neutral[600],
  font: 'inherit',
  resize: 'none',
}))

const findEditor = (box: HTMLElement) => box.querySelector<HTMLElement>('[contenteditable=true]')

/** The text of a comment with its files and buttons. The editor comes when the member turns to it. */
export function CommentField({ kind }: { kind: CommentKind }) {
  const writing = useCommentWriting()
  const box = useRef<HTMLDivElement>(null)
  const firstWords = useRef<HTMLTextAreaElement>(null)
  const [isWanted, setIsWanted] = useState(() => kind !== 'comment' || hasContent(writing.get().content))
  const [isWaitedFor, setIsWaitedFor] = useState(false)
  const [isThere, setIsThere] = useState(() => kind === 'edit' || hasContent(writing.get().content))
  const placeholder = `${useTranslate({ id: kind === 'reply' ? 'type_your_reply' : 'type_your_comment' })}...`

  useCommentPlace(() => {
    const target = firstWords.current ?? findEditor(box.current!)
    leadTo(box.current!, target)
    if (!target) setIsWaitedFor(true)
  })
  const handleFocus = ({ target }: FocusEvent<HTMLElement>) => {
    if (target.isContentEditable) setIsThere(true)
  }
  return (
    <Box ref={box} onFocus={handleFocus} onPointerEnter={() => void CommentForm.fetchCode().catch(() => {})}>
      {isWanted ? <CommentForm kind={kind} placeholder={placeholder} isWaitedFor={isWaitedFor} /> : place}
      {!isThere && (
        <FirstWords
          ref={firstWords}
          aria-label={placeholder}
          placeholder={placeholder}
          onFocus={() => {
            setIsWanted(true)
            setIsWaitedFor(true)
          }}
          onBlur={() => setIsWaitedFor(false)}
          onChange={({ target }) => writing.change(writing.get().key, { body: plainTextToHTML(target.value) })}
        />
      )}
    </Box>
  )
}
