/*
 * Nests the providers that the comments of a post rely on, with the writing context innermost, so
 * that it can reach both the navigation and the comments around it.
 */
import type { ReactNode } from 'react'
import { GlobalCommentsDataContextProvider } from '~/graphql/hooks/posts/postsHooksIndex'
import { CommentsNavigationContextProvider } from './CommentsNavigationContext'
import type { CommentAccess } from './commentAccess'
import { GlobalCommentContextProvider } from './GlobalCommentContext'

interface PostConversationProps {
  postId: number
  /**
   * Goes to the writing context alone, from which `PostComments` reads it to decide about the
   * composer.
   */
  access: CommentAccess
  children?: ReactNode
}

/** Everything below shares the comments of one post, and what the member writes among them. */
export const PostConversation = ({ postId, access, children }: PostConversationProps) => (
  <CommentsNavigationContextProvider>
    <GlobalCommentsDataContextProvider postId={postId}>
      <GlobalCommentContextProvider postId={postId} access={access}>
        {children}
      </GlobalCommentContextProvider>
    </GlobalCommentsDataContextProvider>
  </CommentsNavigationContextProvider>
)
