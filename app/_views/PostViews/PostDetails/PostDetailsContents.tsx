/*
 * Draws the open post as a card, with a notice above it if it is archived and the comments below.
 * Everything is read from the post context. The label, header and fields are drawn first, while
 * the footer, the comments and the end of the post wait until `useIsDue` allows them. When reading
 * has failed and nothing is saved, only a card with the fields is left. One ref to the outer
 * element goes down to the fields as the printable content, and another one lets the card be
 * scrolled into view.
 */
import { useIsDue } from 'kits/react-tools/useIsDue'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useEffect, useRef } from 'react'
import { InFlightAttachmentsContextProvider } from '~/_components/Post/InFlightAttachments/InFlightAttachmentsContext'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { Translate } from '~/_translate/Translate'
import { PostShareButton } from '~/plugins/PostShareButton/PostShareButton'
import { useIsPostGone } from '../Comments/GlobalCommentContext'
import { PostComments } from '../Comments/PostComments'
import { EnableCommentsToggle } from '../PostEditing/EnableCommentsToggle'
import { PublishButtons } from '../PostEditing/PublishButtons'
import { PostFooter } from '../PostFooter/PostFooter'
import { PostHeader } from '../PostHeader/PostHeader'
import { PostLabel } from '../PostHeader/PostLabel'
import { EndOfPost } from './EndOfPost'
import { CardColumn, PostCard } from './PostCard'
import { PostFields } from './PostFields'

const Notice = styled(T6)(({ theme }) => ({
  padding: '0.5rem 1rem',
  marginBottom: '0.5rem',
  borderRadius: theme.shape.borderRadius,
  background: theme.color.neutral[200],
  color: theme.color.neutral[600],
  textAlign: 'center',
}))

function Uploads({ children }: { children: ReactNode }) {
  const mode = usePostContextState((post) => post.mode)
  return <InFlightAttachmentsContextProvider mode={mode}>{children}</InFlightAttachmentsContextProvider>
}

/**
 * With `display: contents` the wrapper has no box, so the children are laid out by the column
 * around it. Opacity would do nothing on an element without a box, which is why the selector dims
 * the children.
 */
const Contents = styled('div')({ display: 'contents', '&[data-is-lost] > *': { opacity: 0.5 } })

function Writable({ children }: { children: ReactNode }) {
  const { isSending, isRead } = usePostContextState((post) => ({
    isSending: post.isSending,
    isRead: post.mode === ModeTypes.view,
  }))
  // `useIsPostGone` stands first because it is a hook: after `isRead &&` it would be skipped
  // during editing and the order of hooks would break. While somebody edits, a gone post stays
  // usable, so the words can still be copied.
  const isLost = useIsPostGone() && isRead // the buttons among the fields would send something
  // React would write a false `data-is-lost` as the text "false", and the selector matches the
  // mere presence of the attribute. `undefined` leaves it out.
  return (
    <Contents inert={isSending || isLost} data-is-lost={isLost || undefined}>
      {children}
    </Contents>
  )
}

/** The card scrolls to its top when somebody begins to edit it further down. */
function useScrollUp() {
  const card = useRef<HTMLElement>(null)
  const { shouldScrollUp, setShouldScrollUp } = usePostContextState(({ shouldScrollUp, setShouldScrollUp }) => ({
    shouldScrollUp,
    setShouldScrollUp,
  }))
  useEffect(() => {
    if (!shouldScrollUp) return
    card.current?.scrollIntoView({ behavior: 'smooth' })
    // The flag is lowered at once, so that the next request is a change again and runs the effect.
    // Left raised, it would scroll only the first time.
    setShouldScrollUp(false)
  }, [shouldScrollUp, setShouldScrollUp])
  return card
}

/** The card of the open post, and what belongs to it above and below. */
export function PostDetailsContents() {
  // A failed read makes the post unknown only if nothing is saved. With an older text at hand the
  // whole card is still drawn.
  const { form, isArchived, isPrivate, isUnknown } = usePostContextState(({ saved, errorFetching }) => ({
    form: saved?.form,
    isArchived: !!saved?.archived,
    isPrivate: !!saved?.isPrivate,
    isUnknown: !saved && !!errorFetching,
  }))
  const isGone = useIsPostGone()
  const card = useScrollUp()
  const page = useRef<HTMLDivElement>(null)
  const isRestDue = useIsDue() // the text comes first
  // This return has to stay below the hooks, which must run in every draw.
  if (isUnknown)
    return (
      <PostCard>
        <PostFields printableContentRef={page} /> {/* says why */}
      </PostCard>
    )
  return (
    <div ref={page}>
      {isArchived && (
        <Notice role="note">
          <Translate id="archived_post_message" />
        </Notice>
      )}
      <PostCard ref={card}>
        <PostLabel />
        <Uploads>
          <CardColumn>
            <Writable>
              <PostHeader />
              <PostShareButton />
              <PostFields printableContentRef={page} />
            </Writable>
            {isRestDue && !isGone && <PostFooter saved={form} />}
          </CardColumn>
          <PublishButtons />
        </Uploads>
      </PostCard>
      {isRestDue && (
        <>
          <PostComments />
          {!isArchived && !isPrivate && !isGone && <EnableCommentsToggle />}
          <EndOfPost />
        </>
      )}
    </div>
  )
}
