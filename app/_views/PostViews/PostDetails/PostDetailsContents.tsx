import { decodeReferences } from 'kits/content/decodeReferences'
import { UserAvatar } from 'kits/content/UserAvatar'
import { ContentLoader } from 'kits/loaders/loaderIndex'
import { useDocumentTitle } from 'kits/react-tools/useDocumentTitle'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { cardShadow, styled, T4, T6 } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useEffect, useRef } from 'react'
import { InFlightAttachmentsContextProvider } from '~/_components/Post/InFlightAttachments/InFlightAttachmentsContext'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { Translate } from '~/_translate/Translate'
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
const Author = styled('div')({ display: 'flex', alignItems: 'center', gap: '0.5rem' })

function Uploads({ children }: { children: ReactNode }) {
  const mode = usePostContextState((post) => post.mode)
  return <InFlightAttachmentsContextProvider mode={mode}>{children}</InFlightAttachmentsContextProvider>
}

function Heading() {
  const { title, user } = usePostContextState(({ saved }) => ({ title: saved?.content?.title, user: saved?.user }))
  const { cdn_url: cdnUrl = '' } = useAppSettings()
  return (
    <>
      {user && (
        <Author>
          <UserAvatar user={user} size={32} cdnUrl={cdnUrl} />
          <T6>{user.displayName}</T6>
        </Author>
      )}
      {title == null ? <ContentLoader height="1.5rem" /> : <T4 as="h1">{decodeReferences(title)}</T4>}
    </>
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
    setShouldScrollUp(false)
  }, [shouldScrollUp, setShouldScrollUp])
  return card
}

/** The card of the open post, and what belongs to it above and below. */
export function PostDetailsContents({ showFooter }: { showFooter: boolean }) {
  const { title, archived } = usePostContextState(({ saved }) => ({
    title: saved?.content?.title,
    archived: !!saved?.archived,
  }))
  const card = useScrollUp()
  useDocumentTitle(title && decodeReferences(title))
  return (
    <>
      {archived && (
        <Notice role="note">
          <Translate id="archived_post_message" />
        </Notice>
      )}
      <Card ref={card}>
        <Uploads>
          <Column>
            <Heading />
            <PostFields />
          </Column>
        </Uploads>
      </Card>
      {showFooter && <EndOfPost />}
    </>
  )
}
