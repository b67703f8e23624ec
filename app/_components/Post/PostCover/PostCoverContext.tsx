import { createContext, type ReactNode, useContext, useMemo } from 'react'
import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'
import { usePostContextState, usePostContextStore } from '../PostContext/PostContext'
import { ActionTypes } from '../PostContext/reducer'

export interface CoverChoice {
  checked: boolean
  /** Of the attachment. */
  id: number
  /** Changes nothing where there is a cover, or where the member has chosen or removed one. */
  setOnlyIfDefaultNotSet?: boolean
}
export interface PostCover {
  isCover: (file: Pick<Attachment, 'id'> & { saved: Pick<Attachment, 'thumbnailUrl'> }) => boolean
  onMakeCover: (choice: CoverChoice) => void
}

const PostCoverContext = createContext<PostCover | undefined>(undefined)

/** Which file is the post's cover; nothing where files can't be one. */
export const usePostCoverContext = () => useContext(PostCoverContext)

/** Lets the files of the post around be its cover. */
export function PostCoverContextProvider({ children }: { children?: ReactNode }) {
  const post = usePostContextStore()
  const { chosenId, coverUrl } = usePostContextState(({ state, saved }) => ({
    chosenId: state.content.coverAttachmentId,
    coverUrl: saved?.content?.coverUrl,
  }))
  const cover = useMemo<PostCover>(
    () => ({
      isCover: ({ id, saved }) =>
        chosenId === undefined ? Boolean(coverUrl) && saved.thumbnailUrl === coverUrl : id === chosenId,
      onMakeCover({ checked, id, setOnlyIfDefaultNotSet }) {
        const { state, saved, dispatch } = post.get()
        const isSet = state.content.coverAttachmentId !== undefined || saved?.content?.coverUrl
        if (setOnlyIfDefaultNotSet && isSet) return
        dispatch({ type: ActionTypes.updateContent, contentUpdates: { coverAttachmentId: checked ? id : null } })
      },
    }),
    [post, chosenId, coverUrl],
  )
  return <PostCoverContext value={cover}>{children}</PostCoverContext>
}
