import { useEffect } from 'react'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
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
  /** Told whether the member is editing the post. */
  onEdited: (isEdited: boolean) => void
}

function EditReporter({ onEdited }: Pick<OpenPostProps, 'onEdited'>) {
  const isEdited = usePostContextState(({ mode }) => mode === ModeTypes.edit)
  useEffect(() => onEdited(isEdited), [isEdited, onEdited])
  return null
}

/** Everything that belongs to one post, with a state of its own. */
export default function OpenPost({ postId, post, isCurrent, showFooter, onEdited, ...read }: OpenPostProps) {
  return (
    <PostContextProvider mode={ModeTypes.view} savedPost={post} isPrivate={!!post?.isPrivate} {...read}>
      <EditReporter onEdited={onEdited} />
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
