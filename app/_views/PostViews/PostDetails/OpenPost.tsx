import { PostContextProvider } from '~/_components/Post/PostContext/PostContextProvider'
import { RequiredFieldsContextProvider } from '~/_components/Post/PostContext/RequiredFieldsContext'
import { ModeTypes, type SavedPost } from '~/_components/Post/PostContext/types'
import { TranslatedPostProvider } from '~/_components/Post/TranslatedPost/TranslatedPostContext'
import { accessOf } from '../Comments/commentAccess'
import { PostConversation } from '../Comments/PostConversation'
import { ActionButtonsVisibilityContextProvider } from './ActionButtonsVisibilityContext'
import { PullablePostDetailsComponent } from './PullablePostDetailsComponent'

export interface OpenPostProps {
  postId: number
  /** Null until something is known of it. */
  post?: SavedPost | null
  loading: boolean
  /** The server has answered since it was opened. */
  isCurrent: boolean
  error: unknown
  refetchPost: () => unknown
  showFooter: boolean
}

/** Everything that belongs to one post, with a state of its own. */
export default function OpenPost({ postId, post, isCurrent, showFooter, ...read }: OpenPostProps) {
  return (
    <PostContextProvider mode={ModeTypes.view} savedPost={post} isPrivate={!!post?.isPrivate} {...read}>
      <ActionButtonsVisibilityContextProvider>
        <RequiredFieldsContextProvider>
          <PostConversation postId={postId} access={accessOf(post, isCurrent)}>
            <TranslatedPostProvider>
              <PullablePostDetailsComponent showFooter={showFooter} />
            </TranslatedPostProvider>
          </PostConversation>
        </RequiredFieldsContextProvider>
      </ActionButtonsVisibilityContextProvider>
    </PostContextProvider>
  )
}
