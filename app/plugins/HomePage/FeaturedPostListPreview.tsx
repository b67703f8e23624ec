import { readableInk, styled, T4, T6 } from 'kits/settings-theme/themeIndex'
import { useId } from 'react'
import { Link } from 'react-router'
import { ListPlaceholder } from '~/_components/ListItems/Placeholder/PostPlaceholder'
import { PostRows } from '~/_components/ListItems/Post/postItemIndex'
import { Translate } from '~/_translate/Translate'
import { PostListType, postListKey, usePostList } from '~/graphql/hooks/posts/query/usePostList'
import { useListReloads } from '~/graphql/hooks/posts/useListReloads'
import { routes } from '~/navigation/routes'

const MAX_FEATURED_POSTS_COUNT = 3

const Block = styled('section')({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.5rem',
  width: '25rem',
  maxWidth: 'calc(100% - 1rem)',
  margin: '0 auto',
})
const Heading = styled(T4)(({ theme }) => ({
  marginBottom: '0.5rem',
  paddingBottom: '0.5rem',
  borderBottom: '2px solid',
  borderColor: readableInk(theme.color.primary, theme),
}))
const AllLink = styled(T6)(({ theme }) => ({
  alignSelf: 'center',
  padding: '0.625rem 1rem',
  color: readableInk(theme.color.primary, theme),
  textDecoration: 'none',
}))

const featured = { type: PostListType.featuredPosts }

/** The first of the posts that the tenant wants everybody to see. */
export function FeaturedPostListPreview({ maxCount = MAX_FEATURED_POSTS_COUNT }: { maxCount?: number }) {
  const headingId = useId()
  const { loading, postList, refetch } = usePostList(featured, 'cache-and-network')
  useListReloads({ listKey: postListKey(featured) }, () => refetch())

  if (loading && !postList)
    return (
      <Block>
        <ListPlaceholder count={maxCount} text={<Translate id="loading_posts" />} />
      </Block>
    )
  const posts = postList?.filter(({ deleted }) => !deleted) ?? []
  if (!posts.length) return null
  return (
    <Block aria-labelledby={headingId}>
      <Heading as="h2" id={headingId}>
        <Translate id="featured" />
      </Heading>
      <PostRows posts={posts.slice(0, maxCount)} />
      {posts.length > maxCount && (
        <AllLink as={Link} {...{ to: routes.featuredPosts }}>
          <Translate id="view_all" />
        </AllLink>
      )}
    </Block>
  )
}
