import { decodeReferences } from 'kits/content/decodeReferences'
import { useDocumentTitle } from 'kits/react-tools/useDocumentTitle'
import { cardShadow, styled, T6 } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useEffect, useRef } from 'react'
import { InFlightAttachmentsContextProvider } from '~/_components/Post/InFlightAttachments/InFlightAttachmentsContext'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { Translate } from '~/_translate/Translate'

import { PostComments } from '../Comments/PostComments'

import { EnableCommentsToggle } from '../PostEditing/EnableCommentsToggle'

import { PublishButtons } from '../PostEditing/PublishButtons'
import { PostFooter } from '../PostFooter/PostFooter'
import { PostHeader } from '../PostHeader/PostHeader'
import { PostLabel } from '../PostHeader/PostLabel'
import { EndOfPost } from './EndOfPost'
import { MaxWidthContainer } from './MaxWidthContainer'
import { PostFields } from './PostFields'

const Notice = styled(T6)(({ theme }) => ({
  padding: '0.5rem 1rem',
  marginBottom: '0.5rem',
  borderRadius: theme.shape.borderRadius,
  background: theme.color.neutral[200],
  color: theme.color.neutral[600],
  textAlign: 'center',
}))
const Card = styled('article')(({ theme }) => ({
  position: 'relative',
  padding: '1rem',
  borderRadius: theme.shape.borderRadius,
  background: theme.color.white,
  color: theme.color.neutral[600],
  boxShadow: cardShadow(theme),
  overflowWrap: 'anywhere',
  scrollMarginTop: '20px',
}))
const Column = styled(MaxWidthContainer)({ display: 'flex', flexDirection: 'column', gap: '1rem' })

function Uploads({ children }: { children: ReactNode }) {
  const mode = usePostContextState((post) => post.mode)
  return <InFlightAttachmentsContextProvider mode={mode}>{children}</InFlightAttachmentsContextProvider>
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
    setShouldScrollUp(false)
  }, [shouldScrollUp, setShouldScrollUp])
  return card
}

/** The card of the open post, and what belongs to it above and below. */
export function PostDetailsContents({ showFooter }: { showFooter: boolean }) {
  const { title, form, isArchived, isPrivate } = usePostContextState(({ saved }) => ({
    title: saved?.content?.title,
    form: saved?.form,
    isArchived: !!saved?.archived,
    isPrivate: !!saved?.isPrivate,
  }))
  const card = useScrollUp()
  useDocumentTitle(title && decodeReferences(title))
  return (
    <>
      {isArchived && (
        <Notice role="note">
          <Translate id="archived_post_message" />
        </Notice>
      )}
      <Card ref={card}>
        <PostLabel />
        <Uploads>
          <Column>
            <PostHeader />
            <PostFields />
            <PublishButtons />
            <PostFooter saved={form} />
          </Column>
        </Uploads>
      </Card>
      <PostComments />
      {!isArchived && !isPrivate && <EnableCommentsToggle />}
      {showFooter && <EndOfPost />}
    </>
  )
}
