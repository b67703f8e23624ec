import type { ReactNode } from 'react'
import { GlobalCommentsDataContextProvider } from '~/graphql/hooks/posts/postsHooksIndex'
import { CommentsNavigationContextProvider } from './CommentsNavigationContext'
import { GlobalCommentContextProvider } from './GlobalCommentContext'

/** Everything below shares the comments of one post, and what the member writes among them. */
export const PostConversation = ({ postId, children }: { postId: number; children?: ReactNode }) => (
  <CommentsNavigationContextProvider>
    <GlobalCommentsDataContextProvider postId={postId}>
      <GlobalCommentContextProvider postId={postId}>{children}</GlobalCommentContextProvider>
    </GlobalCommentsDataContextProvider>
  </CommentsNavigationContextProvider>
)
