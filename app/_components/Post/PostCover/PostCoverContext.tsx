import { createContext, type ReactNode, useContext, useMemo, useRef } from 'react'
import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'
import { usePostContextState, usePostContextStore } from '../PostContext/PostContext'
import { ActionTypes } from '../PostContext/reducer'

export interface CoverChoice {
  checked: boolean
  /** Of the attachment. */
  id: number
  /** Changes nothing where there is a cover, or where the member has chosen or removed one. */
  setOnlyIfDefaultNotSet?: boolean
  /** The files behind it in its list. One of them that became the cover by itself, since it arrived sooner, gives way. */
  followers?: number[]
  /** The cover goes with its file: the next picture may take its place. */
  isFileGone?: boolean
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
  /** Null is written both when the member wants no cover, and when its file has gone. */
  const isUnwanted = useRef(false)
  /** The picture that became the cover by itself. */
  const firstPicture = useRef<number>(undefined)
  const cover = useMemo<PostCover>(
    () => ({
      isCover: ({ id, saved }) =>
        chosenId === undefined ? !!coverUrl && saved.thumbnailUrl === coverUrl : id === chosenId,
      onMakeCover({ checked, id, setOnlyIfDefaultNotSet = false, followers = [], isFileGone = false }) {
        const { state, saved, dispatch } = post.get()
        const chosen = state.content.coverAttachmentId
        const isDecided = chosen === undefined ? !!saved?.content?.coverUrl : chosen !== null || isUnwanted.current
        const givesWay = !!chosen && chosen === firstPicture.current && followers.includes(chosen)
        if (setOnlyIfDefaultNotSet && isDecided && !givesWay) return
        firstPicture.current = setOnlyIfDefaultNotSet ? id : undefined
        isUnwanted.current = !checked && !isFileGone
        dispatch({ type: ActionTypes.updateContent, contentUpdates: { coverAttachmentId: checked ? id : null } })
      },
    }),
    [post, chosenId, coverUrl],
  )
  return <PostCoverContext value={cover}>{children}</PostCoverContext>
}
