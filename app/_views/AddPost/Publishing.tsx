import { SavingToast } from 'kits/toasts/toastIndex'
import { createContext, type ReactNode, useContext } from 'react'
import { useFilesFirst } from '~/_components/Post/InFlightAttachments/useFilesFirst'
import { ButtonBar } from '~/_components/RecordForm/ButtonBar'
import { Translate } from '~/_translate/Translate'
import { usePublishPostWithinPostContext } from './usePublishPostWithinPostContext'

const publishingMessage = <Translate id="publishing_post" />

const PublishContext = createContext(() => {})
/** For the button that publishes, wherever it stands in `Publishing`. */
export const usePublish = () => useContext(PublishContext)

/** Publishes the post when the button within is pressed, and says above it what keeps it from doing so. */
export function Publishing({ children }: { children: ReactNode }) {
  const { publishPostWithinContext, loading } = usePublishPostWithinPostContext()
  const { publishWithFiles, notice } = useFilesFirst(publishPostWithinContext)
  return (
    <ButtonBar style={{ marginTop: 'auto' }}>
      {notice}
      <PublishContext value={publishWithFiles}>{children}</PublishContext>
      {loading && <SavingToast message={publishingMessage} />}
    </ButtonBar>
  )
}
