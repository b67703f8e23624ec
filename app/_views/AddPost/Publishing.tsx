import { TextButton } from 'kits/buttons/TextButton'
import { useOnChange } from 'kits/react-tools/useOnChange'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { styled } from 'kits/settings-theme/themeIndex'
import { SavingToast } from 'kits/toasts/toastIndex'
import { createContext, type MouseEvent, type ReactNode, useContext, useEffect, useRef, useState } from 'react'
import { showUnfinishedUpload } from '~/_components/Post/InFlightAttachments/showUnfinishedUpload'
import { usePostContextState, usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { Translate } from '~/_translate/Translate'
import { type PublishedPost, usePublishPostWithinPostContext } from './usePublishPostWithinPostContext'

const Column = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.5rem' })
const showFile = ({ currentTarget }: MouseEvent) =>
  showUnfinishedUpload(currentTarget.closest('[role=dialog]') ?? undefined)

const publishingMessage = <Translate id="publishing_post" />

const PublishContext = createContext(() => {})
/** For the button that publishes, wherever it stands in `Publishing`. */
export const usePublish = () => useContext(PublishContext)

interface PublishingProps {
  /** The drawer has closed by then. */
  onPublished: (published: PublishedPost) => void
  children: ReactNode
}

/** Publishes the post when the button within is pressed, and says above it what keeps it from doing so. */
export function Publishing({ onPublished, children }: PublishingProps) {
  const post = usePostContextStore()
  const { publishPostWithinContext, loading } = usePublishPostWithinPostContext()
  const hasPendingUploads = usePostContextState((state) => state.hasPendingUploads)
  const [isTooEarly, setIsTooEarly] = useState(false)
  useOnChange(hasPendingUploads, () => setIsTooEarly(false))
  const column = useRef<HTMLDivElement>(null)
  useEffect(() => {
    // the message would push the button out of sight, and its own end too
    if (isTooEarly) column.current?.scrollIntoView({ block: 'nearest' })
  }, [isTooEarly])

  const publish = () => {
    if (post.get().hasPendingUploads) setIsTooEarly(true)
    else void publishPostWithinContext(onPublished)
  }
  return (
    <Column ref={column}>
      {isTooEarly && (
        <ErrorMessageBox>
          <Translate id="pending_comment_uploads_error" />{' '}
          <TextButton type="button" onClick={showFile}>
            <Translate id="show_unfinished_upload" defaultText="Show file" />
          </TextButton>
        </ErrorMessageBox>
      )}
      <PublishContext value={publish}>{children}</PublishContext>
      {loading && <SavingToast message={publishingMessage} />}
    </Column>
  )
}
