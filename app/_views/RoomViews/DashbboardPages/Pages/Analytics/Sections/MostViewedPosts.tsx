/*
 * Lists the month's most viewed posts, as many at a time as `ShowMoreList` hands to its child
 * function. Without posts the whole section is left out, its heading and report included.
 */
import { Section, ShowMoreList } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { useAnalyticsContext } from '../Context/AnalyticsContext'
import { Post } from './Post'
import { SectionHeader } from './SectionHeader'

export function MostViewedPosts() {
  const { mostViewedPosts } = useAnalyticsContext()
  if (!mostViewedPosts.length) return null
  return (
    <Section>
      <SectionHeader labelId="most_viewed_posts" downloadEnum="popular_posts" />
      <ShowMoreList data={mostViewedPosts}>
        {({ items }) => items.map((item) => <Post key={item.id} {...item} />)}
      </ShowMoreList>
    </Section>
  )
}
