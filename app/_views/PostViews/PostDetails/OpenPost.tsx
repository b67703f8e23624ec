import type { ReactNode } from 'react'
import { PostContextProvider } from '~/_components/Post/PostContext/PostContextProvider'
import { RequiredFieldsContextProvider } from '~/_components/Post/PostContext/RequiredFieldsContext'
import { ModeTypes, type SavedPost } from '~/_components/Post/PostContext/types'
import { TranslatedPostProvider } from '~/_components/Post/TranslatedPost/TranslatedPostContext'
import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { accessOf } from '../Comments/commentAccess'
import { PostConversation } from '../Comments/PostConversation'
import { ActionButtonsVisibilityContextProvider } from './ActionButtonsVisibilityContext'
import { PullablePostDetailsComponent } from './PullablePostDetailsComponent'
import { useLeaveDraft } from './useLeaveDraft'
import { useLeaveGonePost } from './useLeaveGonePost'

export interface OpenPostProps {
  /** Removed, or not for this member. */
  isRefused: boolean
  postId: number
  /** Null until something is known of it. */
  post?: SavedPost | null
  loading: boolean
  /** The server has answered since it was opened. */
  isCurrent: boolean
  error: unknown
  refetchPost: (isAsked?: boolean) => unknown
}

function UnlessGone({ isRoomGone, children }: { isRoomGone: boolean; children: ReactNode }) {
  useLeaveDraft()
  return useLeaveGonePost(isRoomGone) ? null : children
}

/** Everything that belongs to one post, with a state of its own. */
export default function OpenPost({ postId, post, isCurrent, isRefused, ...read }: OpenPostProps) {
  const { isRoomGone } = useRoomPostListContext()
  return (
    <PostContextProvider mode={ModeTypes.view} savedPost={post} isPrivate={!!post?.isPrivate} {...read}>
      <PostConversation postId={postId} access={accessOf(post, isCurrent, isRoomGone || isRefused)}>
        <UnlessGone isRoomGone={isRoomGone}>
          <ActionButtonsVisibilityContextProvider>
            <RequiredFieldsContextProvider>
              <TranslatedPostProvider>
                <PullablePostDetailsComponent />
              </TranslatedPostProvider>
            </RequiredFieldsContextProvider>
          </ActionButtonsVisibilityContextProvider>
        </UnlessGone>
      </PostConversation>
    </PostContextProvider>
  )
}
