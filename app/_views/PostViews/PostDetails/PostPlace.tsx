import { useApolloClient } from '@apollo/client/react'
import { decodeReferences } from 'kits/content/decodeReferences'
import { styled, T3, T6 } from 'kits/settings-theme/themeIndex'
import { useEffect } from 'react'
import { FieldsPlace } from '~/_components/Post/FieldsPlace'
import type { SavedPost } from '~/_components/Post/PostContext/types'
import { ProfileIcon } from '~/_components/User/ProfileIcon'
import { askAhead } from '~/graphql/client/askAhead'
import { GET_FORM } from '~/graphql/gql/src/forms/query/getForm'
import { CardColumn, PostCard } from './PostCard'

const Author = styled('div')({ display: 'flex', alignItems: 'center', gap: '0.5rem', minHeight: '2.5rem' })
/** As high as a post's header with a short title. */
const Heading = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.5rem', minHeight: '7.3125rem' })

/** Stands in for a post whose page is still being fetched: what a list knows of it shows at once. */
export function PostPlace({ post }: { post?: SavedPost | null }) {
  const client = useApolloClient()
  const formId = post?.form?.id
  useEffect(() => {
    // the text waits for it
    if (formId) askAhead(client, GET_FORM, { formId }, { fetchPolicy: 'network-only', isTriedAgain: true })
  }, [client, formId])
  return (
    <PostCard>
      <CardColumn>
        <Heading>
          {post?.user && (
            <Author>
              <ProfileIcon user={post.user} size={40} />
              <T6>{post.user.displayName}</T6>
            </Author>
          )}
          {post && <T3 as="h1">{decodeReferences(post.content?.title ?? '')}</T3>}
        </Heading>
        <FieldsPlace />
      </CardColumn>
    </PostCard>
  )
}
