/*
 * Shows list rows of posts in many states, along with highlights, members, covers and footers.
 * Posts come from a factory that numbers them with a counter shared by the module, so the order of
 * the calls decides ids and times. One list can grow and be reversed by buttons, which shows how
 * rows behave when their order changes. A further list of 500 rows is assembled from the same
 * posts and drawn only on request.
 */
import { Button } from 'kits/buttons/buttonIndex'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { Footer } from '~/_components/ListItems/Base/Footer/Footer'
import { GenericLinkBase } from '~/_components/ListItems/Base/GenericLinkBase'
import { HighlightBase } from '~/_components/ListItems/Base/HighlightBase'
import { Cover, CoverIconType, CoverLabelBase } from '~/_components/ListItems/Base/listItemsBaseIndex'
import { UserBase } from '~/_components/ListItems/Base/UserBase'
import { PostItem, PostRows } from '~/_components/ListItems/Post/postItemIndex'
import { UserAvatar } from '~/_components/User'
import type { ListedPost } from '~/graphql/gql/src/posts/fragments/postListFields'
import { ListItem } from '~/navigation/SplitPane'
import { Section } from '../Section'

const Pane = styled('div')(({ theme }) => ({ padding: '0.5rem', background: theme.color.neutral[50] }))
/**
 * The inner `min` allows a column narrower than 22rem where the container has no more to give.
 */
const Columns = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'repeat(auto-fill, minmax(min(22rem, 100%), 1fr))',
  gap: '1rem',
  alignItems: 'start',
})

const now = Math.floor(Date.now() / 1000)
const day = 86_400
/**
 * Eight o'clock UTC of the present day: the remainder takes off the seconds since midnight. For
 * `now` = 1,000,000 the remainder is 49,600, midnight is 950,400 and the result 979,200. It may
 * lie before or after `now`.
 */
const morning = now - (now % day) + 8 * 3600
/**
 * `as const` applies to the type name alone, which must be a literal; the other fields may stay
 * plain strings.
 */
const icon = (name: string, backgroundColor: string) => ({
  __typename: 'SvgIcon' as const,
  name,
  backgroundColor,
  color: '#ffffff',
  secondaryColor: null,
  spin: false,
  type: 'solid',
})

/**
 * Shared by all calls of `post` and never reset, so ids stay unique while the module lives. The
 * constants below use up 1 to 24, and the first post added by the button gets 25.
 */
let count = 0
/**
 * Fills in every field of a listed post, then lets `rest` override any of them, which is why the
 * spread comes last. A nested object such as `room` is replaced as a whole and not merged, so an
 * override has to be complete.
 */
const post = (title: string, rest: Partial<ListedPost> = {}): ListedPost => {
  // Raised before use, so the first id is 1. The times follow from it: post 3 was created three
  // days ago and last commented on 9 hours ago (3 × 3 × 3600 = 32,400 seconds), which spreads the
  // rows over hours and days.
  count += 1
  return {
    __typename: 'Post',
    id: count,
    content: { __typename: 'PostContent', id: count, title, coverUrl: null },
    room: { __typename: 'Room', id: 1, name: 'Deck crew', iconUrl: null, svgIcon: icon('faShip', '#1f7a6c') },
    folder: { __typename: 'Folder', id: 1, name: 'News' },
    form: null,
    user: { __typename: 'User', id: 2, avatarSrc: null, displayName: 'Dina Berg' },
    deleted: false,
    read: false,
    bookmarked: false,
    featured: false,
    archived: false,
    totalComments: 0,
    lastCommentTimestamp: now - count * count * 3600,
    type: 'discussion',
    typeSpecificProps: null,
    isPrivate: false,
    draft: false,
    scheduledDraft: false,
    scheduledTime: null,
    createdTimestamp: now - day * count,
    editedTimestamp: null,
    ...rest,
  }
}

/**
 * The section picks some of these by position: index 2 is bookmarked, 4 is bookmarked and
 * featured, 5 is archived. Insert new posts after those, or adjust the picks. The calls run from
 * top to bottom and give the ids 1 to 11.
 */
const plainPosts = [
  post('New winter timetable for the northern lines'),
  post('Lost &amp; found: a red umbrella', { read: true, totalComments: 12 }),
  post('Bookmarked', { bookmarked: true, totalComments: 3 }),
  post('Featured, and much discussed', { featured: true, totalComments: 1204 }),
  post('Bookmarked and featured', { bookmarked: true, featured: true, read: true, totalComments: 140 }),
  post('Archived', { archived: true, read: true }),
  post('Archived, bookmarked and not read yet, which needs a second line', { archived: true, bookmarked: true }),
  post('Only for you', { isPrivate: true, totalComments: 1 }),
  post(
    'Rules for the transport of dangerous goods on the ferries of the northern lines between October and April, with a list of all that has changed since last winter',
    {
      room: {
        __typename: 'Room',
        id: 3,
        name: 'Deckhands of the northern night ferries and their stand-ins',
        iconUrl: null,
        svgIcon: icon('faAnchor', '#b4552d'),
      },
      user: { __typename: 'User', id: 3, avatarSrc: null, displayName: 'Maximiliane Freifrau von der Heide-Brückner' },
      bookmarked: true,
      totalComments: 27,
    },
  ),
  post('Rebecca Lind', { type: 'speaker', typeSpecificProps: { company: 'Harbour Institute' }, featured: true }),
  post('Scheduled for later', { scheduledDraft: true, scheduledTime: morning + 3 * day }),
]
/**
 * The title is made from type and status, so `training` with `Completed` reads `training:
 * Completed`, and a null status reads `no status`. Entries in `rest` come after the status and
 * could replace it. Without `isRead` the field becomes undefined in place of the default false,
 * which is falsy as well.
 */
const typed = (type: string, status: string | null, rest?: object, isRead?: boolean) =>
  post(`${type}: ${status ?? 'no status'}`, { type, typeSpecificProps: { status, ...rest }, read: isRead })
/**
 * Ids 12 to 24. The events differ in their times: one lasts an hour, one runs all day over two
 * days, and one has a start but no end. The incomplete task is due in nine days, the completed one
 * was due yesterday. Index 3, the incomplete task, is also picked by the section.
 */
const typedPosts = [
  typed('training', 'Not started'),
  typed('training', 'In progress', {}, true),
  typed('training', 'Completed', {}, true),
  typed('task', 'Incomplete', { dueDate: morning + 9 * day }),
  typed('task', 'Completed', { dueDate: morning - day }, true),
  typed('ticketing', 'Pending approval'),
  typed('help_desk', 'Closed', {}, true),
  typed('event', 'No response', { datetime: { start_datetime: morning, end_datetime: morning + 3600 } }),
  typed('event', 'Attending', {
    datetime: { start_datetime: morning, end_datetime: morning + 2 * day, allDayChecked: true },
  }),
  typed('event_vo', 'Not attending', { datetime: { start_datetime: morning } }, true),
  typed('policy', 'Unacknowledged'),
  typed('policy', 'Accepted', {}, true),
  typed('pocket_listing', 'Pocket Listing', { bedrooms: 3, baths: [{ value: '2' }], price: 1_234_567 }),
]
/**
 * Every third row, starting with the first, is a typed post and the others are plain: row 12 is
 * `typedPosts[1]`, row 13 is `plainPosts[2]`. The remainder by 11 runs from 0 to 10, so both lists
 * need at least 11 entries for the assertion to hold. The new ids, 1000 to 1499, replace the
 * repeated ones and stay clear of 1 to 24.
 */
const many = Array.from({ length: 500 }, (_, index) => ({
  ...(index % 3 ? plainPosts : typedPosts)[index % 11]!,
  id: 1000 + index,
}))

/**
 * Given to the footers as a component and not as an element, so it is up to the footer to create
 * it. It is defined outside the section to keep one type between renders.
 */
const Details = () => <T6 style={{ padding: '0.5rem' }}>More about it</T6>
const ignore = () => {}

export function RowsSection() {
  // Starts as the very array `plainPosts`, not a copy. Both buttons must therefore make new arrays
  // and leave the present one untouched.
  const [posts, setPosts] = useState(plainPosts)
  const [hasMany, setMany] = useState(false)
  // Numbering happens in the click and not in the render, so drawing again uses up no ids.
  const addPost = () => setPosts([post('Just published'), ...posts])
  // `toReversed` returns a new array. `reverse` would turn `plainPosts` itself, on which the picks
  // by index in the third column depend, and React would see the same array and skip the update.
  // In lists made from `[false, true]` the key is a template string, since a boolean is not a
  // valid type for a React key. The last button toggles, so a second click removes the 500 rows
  // again.
  return (
    <Section title="Rows of lists" isWide>
      <Columns>
        <Pane>
          <Button text="Publish a post" padded secondary onClick={addPost} />
          <Button text="Turn the order" padded secondary onClick={() => setPosts(posts.toReversed())} />
          <PostRows posts={posts} />
        </Pane>
        <Pane>
          <PostRows posts={typedPosts} clickable={false} />
        </Pane>
        <Pane>
          {[plainPosts[2]!, plainPosts[4]!, plainPosts[5]!, typedPosts[3]!].map((each) => (
            <PostItem key={each.id} post={each} read={false} selected onOpen={ignore} />
          ))}
          <HighlightBase type="overdueTasks" value={3} label="overdue tasks" href="/tasks" />
          <HighlightBase type="mentions" value={0} label="mentions" href="/notifications" />
          {[false, true].map((selected) => (
            <ListItem key={`${selected}`} clickable selected={selected}>
              <UserBase
                userAvatar={<UserAvatar user={{ displayName: 'Dina Berg' }} size={64} cdnUrl="" />}
                sectionLabel="Deck crew"
                title="Dina Berg"
                email="dina.berg@nordlicht.example"
                selected={selected}
              />
            </ListItem>
          ))}
          <ListItem>
            <CoverLabelBase cover={<Cover type={CoverIconType.room} />} title="A room" />
            <Footer showLabel="Show more" hideLabel="Show less" Component={Details} />
          </ListItem>
          <ListItem>
            <CoverLabelBase cover={<Cover type={CoverIconType.miniApp} selected />} title="A mini app" />
            <Footer opened Component={Details} />
          </ListItem>
          {[false, true].map((selected) => (
            <GenericLinkBase key={`${selected}`} selected={selected} padded>
              <CoverLabelBase cover={<Cover type={CoverIconType.post} selected={selected} />} title="Most viewed" />
            </GenericLinkBase>
          ))}
        </Pane>
      </Columns>
      <Button text="Draw 500 rows" secondary width="fit-content" onClick={() => setMany(!hasMany)} />
      {hasMany && <PostRows posts={many} />}
    </Section>
  )
}
