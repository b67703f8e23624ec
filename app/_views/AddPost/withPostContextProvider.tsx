import { ModalProvider } from 'kits/editor/modals/modalIndex'
import { useHistory } from 'kits/router/AppRouter'
import { takeBack } from 'kits/session-native/luggage'
import { type ComponentType, useState } from 'react'
import { InFlightAttachmentsContextProvider } from '~/_components/Post/InFlightAttachments/InFlightAttachmentsContext'
import { PostContextProvider } from '~/_components/Post/PostContext/PostContextProvider'
import { ModeTypes, type PreFilledPost, type SavedPost } from '~/_components/Post/PostContext/types'
import type { UnsentPost } from '~/_components/Post/PostContext/unsentPost'
import { PostCoverContextProvider } from '~/_components/Post/PostCover/PostCoverContext'
import { PostType } from '~/_components/Post/PostType'
import { ClashQuestion } from './ClashQuestion'

export interface AddPostProps {
  /** Regular without one. */
  type?: PostType
  /** What is known of the post already. With an `id` it is a draft that goes on. */
  preFilledPost?: PreFilledPost
  hideTabs?: boolean
  /** Under which name words wait that were written in it before the last session ended. */
  leftName?: string
}

/** Gives a screen a post to write, and dialogs that know this post. */
export const withPostContextProvider = (Screen: ComponentType<AddPostProps>) =>
  function PostScreen(props: AddPostProps) {
    const { type, preFilledPost, leftName } = props
    const history = useHistory()
    const [unsent] = useState(() => (leftName ? takeBack<UnsentPost>(leftName) : undefined))
    return (
      <PostContextProvider
        mode={ModeTypes.add}
        preFilledPost={preFilledPost}
        savedPost={preFilledPost?.id ? (preFilledPost as SavedPost) : null}
        isPrivate={type === PostType.Private}
        unsent={unsent}
      >
        <PostCoverContextProvider>
          {/* around both kinds: what is being uploaded comes along when the post becomes one of the other kind */}
          <InFlightAttachmentsContextProvider mode={ModeTypes.add}>
            <ModalProvider history={history}>
              <Screen {...props} />
              <ClashQuestion />
            </ModalProvider>
          </InFlightAttachmentsContextProvider>
        </PostCoverContextProvider>
      </PostContextProvider>
    )
  }
