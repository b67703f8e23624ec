import { decodeReferences } from 'kits/content/decodeReferences'
import { styled, T4, T6 } from 'kits/settings-theme/themeIndex'
import type { SavedPost } from '~/_components/Post/PostContext/types'
import { ProfileIcon } from '~/_components/User/ProfileIcon'
import { CardColumn, FieldsPlace, PostCard } from './PostCard'

const Author = styled('div')({ display: 'flex', alignItems: 'center', gap: '0.5rem', minHeight: '2.5rem' })
const Heading = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.5rem', minHeight: '4.5rem' })

/** Stands in for a post whose page is still being fetched: what a list knows of it shows at once. */
export const PostPlace = ({ post }: { post?: SavedPost | null }) => (
  <PostCard>
    <CardColumn>
      <Heading>
        {post?.user && (
          <Author>
            <ProfileIcon user={post.user} size={40} />
            <T6>{post.user.displayName}</T6>
          </Author>
        )}
        {post && <T4 as="h1">{decodeReferences(post.content?.title ?? '')}</T4>}
      </Heading>
      <FieldsPlace />
    </CardColumn>
  </PostCard>
)
