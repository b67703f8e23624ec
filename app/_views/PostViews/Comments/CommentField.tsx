import { lazyPart } from 'kits/loaders/lazyPart'
import { MissingPart } from 'kits/loaders/MissingPart'
import { HeldBack } from 'kits/react-tools/HeldBack'
import { useLeftFields } from 'kits/react-tools/useLeftFields'
import { usePrevious } from 'kits/react-tools/usePrevious'
import { styled } from 'kits/settings-theme/themeIndex'
import { type FocusEvent, useEffect, useRef, useState } from 'react'
import { useFirstWords } from '~/_components/FormElements/RichTextEditor/useFirstWords'
import { InFlightAttachmentsContext } from '~/_components/Post/InFlightAttachments/InFlightAttachmentsContext'
import { leadTo } from '~/_helpers/leadTo'
import { useTranslate } from '~/_translate/useTranslate'
import { CommentActionButtons } from './CommentActionButtons'
import type { CommentFormProps } from './CommentForm'
import { useCommentPlace } from './CommentsNavigationContext'
import { hasContent } from './commentContent'
import type { CommentKind } from './commentKinds'
import { FilesFirst, FirstWords, FormFrame, FormPlace, useHeightOfEditor } from './FirstWords'
import { useCommentWriting, useGlobalCommentContext } from './GlobalCommentContext'
import { useVisit } from './useVisit'

// Who only reads loads nothing of the editor.
const CommentForm = lazyPart<CommentFormProps>(() => import('./CommentForm'), FormPlace, {
  // a comment that is begun can be finished without it
  Missing: (props) => (props.isBegun ? <FormPlace isBegun /> : <MissingPart {...props} />),
})

const Column = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.5rem',
  scrollMargin: '1rem',
  // the buttons stay in view, but never over the first lines: alone at the end of a page they would end nothing
  '& > :first-child:not(:last-child)': { marginBottom: '-6rem' },
  '& > :nth-child(2)': { marginTop: '6rem' },
})

const findEditor = (form: HTMLElement) => form.querySelector<HTMLElement>('[contenteditable=true]')

interface CommentFieldProps {
  kind: CommentKind
  /** The member goes on elsewhere in the conversation, and has written nothing. */
  onLeave?: () => void
}

function Field({ kind, onLeave }: CommentFieldProps) {
  const writing = useCommentWriting()
  const form = useRef<HTMLDivElement>(null)
  const [hasWords] = useState(() => kind === 'edit' || hasContent(writing.get().content))
  /** Until somebody turns to it, the composer at the foot is one line. */
  const [isWanted, setIsWanted] = useState(() => {
    const { hasPendingUploads, missingFiles } = writing.get()
    return hasWords || kind === 'reply' || hasPendingUploads || missingFiles.length > 0
  })
  const [isThere, setIsThere] = useState(hasWords)
  const { words, isWaitedFor, waitForEditor, wordsEvents, handleFocus } = useFirstWords(() => setIsThere(true))
  const handleVisit = useVisit()
  const isGoingOut = useGlobalCommentContext((state) => !!state.goingOut)
  useLeftFields(form, isGoingOut)
  const placeholder = `${useTranslate({ id: kind === 'reply' ? 'type_your_reply' : 'type_your_comment' })}...`

  useCommentPlace(() => {
    const target = words.current ?? findEditor(form.current!)
    leadTo(form.current!, target)
    if (!target) waitForEditor()
  })
  const begin = () => {
    setIsWanted(true)
    waitForEditor()
  }
  useHeightOfEditor(form, isWanted && !isThere)
  const wasWanted = usePrevious(isWanted)
  useEffect(() => {
    // The line has grown, perhaps out of view.
    if (isWanted && wasWanted === false) leadTo(form.current!.parentElement!, null, { block: 'nearest' })
  }, [isWanted, wasWanted])
  const handleBlur = ({ currentTarget, relatedTarget }: FocusEvent<HTMLElement>) => {
    // Not to one of the editor's own layers: these stand outside of the screen, or of a dialog's post.
    const hasGoneOn = !currentTarget.contains(relatedTarget) && relatedTarget?.closest('main, article')
    if (onLeave && hasGoneOn && writing.isIdle()) onLeave()
  }
  return (
    <Column data-comment-form onFocus={handleVisit} onBlur={handleBlur}>
      <FormFrame
        ref={form}
        inert={isGoingOut}
        onFocus={handleFocus}
        onPointerEnter={() => void CommentForm.fetchCode().catch(() => {})}
      >
        {isWanted ? (
          <CommentForm placeholder={placeholder} isWaitedFor={isWaitedFor} isBegun={!hasWords} />
        ) : (
          <FilesFirst isCover onFiles={begin} />
        )}
        {!isThere && (
          <FirstWords {...wordsEvents} ref={words} isOverEditor={isWanted} placeholder={placeholder} onFocus={begin} />
        )}
      </FormFrame>
      {isWanted && <CommentActionButtons kind={kind} />}
    </Column>
  )
}

/** Where a comment is written. The editor comes when the member turns to it, and takes over what they have typed by then. */
export function CommentField(props: CommentFieldProps) {
  const writing = useCommentWriting()
  const key = useGlobalCommentContext((state) => state.key)
  return (
    <HeldBack value={writing.heldBack}>
      <InFlightAttachmentsContext value={writing.getUploads()}>
        <Field key={key} {...props} />
      </InFlightAttachmentsContext>
    </HeldBack>
  )
}
