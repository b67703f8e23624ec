/*
 * Generates the tenant's post history: posts in rooms first, then private ones, then drafts and
 * scheduled posts. write() makes one post of a given age, propsOf supplies what its form type
 * needs, and a story, where there is one, replaces the invented title and text. The first places
 * in the list use up the stories in order. The draws come from one shared generator, so the order
 * of calls matters: an extra draw changes the posts made after it.
 */
import { photo } from './attachments.ts'
import { writeComments } from './comments.ts'
import { createRandom } from './createRandom.ts'
import { formKeyOf, formOf, statuses } from './forms.ts'
import { covers } from './pictures.ts'
import type { Post } from './posts.ts'
import { createTeller, postTexts } from './postTexts.ts'
import type { Folder, Room } from './rooms.ts'
import { type Story, stories } from './stories.ts'

const HOUR = 3600
const DAY = 24 * HOUR
/**
 * Ids in rooms run from 61 to 620, since the last index is 559. Beyond 640 posts they would reach
 * 701, where the private ones begin. The age grows with the square of the index: the last post is
 * 240 + 838,500 + 40,622,530 seconds old, about 480 days.
 */
const POSTS = 560
const coverCount = covers().length
/** The folders that are written in most. */
const busy = [14, 14, 14, 1, 1, 18]

/** What readers have answered to a post that stands so for them. */
const answersBehind: Record<string, Record<string, unknown>> = {
  event: { Attending: 'Attending', 'Not attending': 'Not Attending' },
  task: { 'In progress': 'In Progress', Completed: 'Completed' },
  training: { Completed: 1 },
  policy: { Accepted: 1 },
}

const questions = {
  title: 'R&amp;D: questions for the shipyard',
  text: ['How long does one battery last, who takes it back, and does it like the cold?'],
}

/**
 * Anything falsy gives an empty object, so spreading it adds no field. That is how a post that is
 * no training goes without a course id.
 */
const field = (name: string, value: unknown) => (value ? { [name]: { name, value } } : {})

/** Over a year of posts, told by the tenant's start: the latest is some minutes old. */
export function writePosts(rooms: Room[], origin: string): Post[] {
  const now = Math.floor(Date.now() / 1000)
  const random = createRandom(20_240_601)
  const pick = <T>(list: T[]) => list[random(list.length)]!
  const tell = createTeller()
  // Keeps each id with a chance of limit in ids.length, so about limit of them remain: of 120 ids
  // and a limit of 24, one in five. A list no longer than the limit is kept whole.
  const some = (ids: number[], limit: number) => ids.filter(() => random(ids.length) < limit)

  function propsOf(type: string, created: number): Record<string, unknown> {
    const status = statuses[type] && pick(statuses[type])
    const day = Math.ceil(created / DAY) + 2 + random(20)
    if (type === 'task') {
      const dueDate = day * DAY + 15 * HOUR
      const priority = ['High', 'Medium', 'Low'][day % 3]
      // Tasks more than two weeks overdue count as completed. The status is drawn before this all
      // the same.
      return { status: dueDate < now - 14 * DAY ? 'Completed' : status, dueDate, priority }
    }
    if (type === 'speaker') return { company: pick(['Harbour lab Kiel', 'Baltic weather service', 'Northern lights']) }
    if (type === 'pocket_listing')
      return {
        status,
        bedrooms: 1 + random(4),
        baths: random(4) ? 1 + random(2) : [{ value: '1' }, { value: '2' }],
        price: 480 + 35 * random(40),
      }
    if (!type.startsWith('event')) return { status }
    const allDayChecked = random(3) === 0
    const start = day * DAY + (allDayChecked ? 0 : (8 + random(10)) * HOUR)
    const datetime = {
      start_datetime: start,
      end_datetime: start + (allDayChecked ? random(3) * DAY : 2 * HOUR),
      allDayChecked,
      // All-day events begin at midnight there, which is that of Greenwich.
      creator_timezone: allDayChecked ? 'Atlantic/Reykjavik' : 'Europe/Berlin',
    }
    return { status, datetime }
  }

  /** `isNew`: Ada has not seen it, who has read all others. */
  function write(
    id: number,
    folder: Pick<Folder, 'id' | 'name' | 'formId'>,
    age: number,
    room?: Room,
    isNew = false,
    story?: Pick<Story, 'title' | 'text'> & Partial<Story>,
  ): Post {
    const others = (room?.memberIds ?? [1, 2, 3, 4]).filter((member) => member !== 1)
    const type = formKeyOf(folder.formId)!
    const views = [...(isNew ? [] : [1]), ...some(others, 24)]
    const comments = story ? (story.conversations?.flat().length ?? 0) : random(3) ? 0 : random(16)
    const lastCommentTimestamp = now - age
    // The age belongs to the last comment, and each comment puts the post itself two minutes
    // further back: six remarks make it 720 seconds older.
    const createdTimestamp = lastCommentTimestamp - 120 * comments
    const { datetime, dueDate, priority, ...typeSpecificProps } = {
      ...propsOf(type, createdTimestamp),
      ...story?.typeSpecificProps,
    }
    const { title, text, topic } = { topic: 0, ...(story ?? tell(folder.name, createdTimestamp)) }
    const response = answersBehind[type]?.[`${typeSpecificProps.status}`]
    // The drawn status was a reader's, so it moves into the answers and the post takes the first
    // status of its form. The response has to be looked up before this line overwrites the status.
    // Viewers whose id divides by 3 have seen the post but not answered.
    if (response !== undefined) typeSpecificProps.status = statuses[type]![0]
    const answers = views.filter((userId) => userId % 3).map((userId) => [userId, { response, checkedIn: false }])
    const drawing = (place: number) => `${origin}/cdn/covers/${place % coverCount}.svg`
    const pictures = story?.photo ? [photo(origin, story.photo, 200 + id)] : []
    const post: Post = {
      id,
      roomId: room?.id ?? 0,
      folderId: folder.id,
      userId: story?.userId ?? pick([1, ...others]),
      formId: folder.formId,
      typeSpecificProps,
      deleted: false,
      createdTimestamp,
      lastCommentTimestamp,
      closedTimestamp: typeSpecificProps.status === 'Closed' ? lastCommentTimestamp : undefined,
      featured: story ? story.featured : random(24) === 0,
      bookmarkedBy: random(12) ? [] : [1],
      content: {
        id,
        title,
        form: {
          ...field('body', `<p>${text.join('</p><p><br></p><p>')}</p>`),
          ...field('event_datetime', datetime),
          ...field('due_date', dueDate),
          ...field('priority', priority),
          // By this id other posts name a course that comes before them; all on one topic share it.
          ...field('alt_post_id', type === 'training' && `course-${topic + 1}`),
        },
        coverUrl: pictures[0]?.url ?? (story ? drawing(id) : random(3) ? undefined : drawing(random(coverCount))),
        tags: [],
        attachments: pictures,
      },
      likedBy: some(views, 8),
      answers: response === undefined ? undefined : Object.fromEntries(answers),
      views: views.map((userId, place) => ({ userId, timestamp: now - age - 60 * place, sinceEdit: true })),
      comments: [],
    }
    // Member 1 cannot have commented on a post that is still new to her.
    const readers = isNew ? others : (room?.memberIds ?? [1, 2])
    return { ...post, comments: writeComments(post, comments, readers, story?.conversations) }
  }

  // Rooms without members and folders without texts drop out here. The folders named for the
  // unpublished posts below must remain, as their lookup has no fallback.
  const folders = rooms.flatMap((room) =>
    room.memberIds.length ? room.folders.filter(({ name }) => postTexts[name]).map((folder) => ({ room, folder })) : [],
  )
  const inRooms = Array.from({ length: POSTS }, (_, index) => {
    const story = stories[index]
    // Without a story, two draws in three leave this undefined, and the folder is then picked from
    // the whole list; the third favours the busy ones, folder 14 in half of the cases.
    const wanted = story?.folderId ?? (random(3) ? undefined : pick(busy))
    const { folder, room } = folders.find((each) => each.folder.id === wanted) ?? pick(folders)
    // Others name the latest by these ids.
    const id = index < 40 ? 100 - index : 61 + index
    const isNew = !!story && room.id < 3
    const post = write(id, folder, 240 + 1500 * index + 130 * index ** 2, room, isNew, story)
    return { ...post, archived: index > 40 && random(24) === 0 }
  })

  const noFolder = { id: 0, name: 'Private', formId: formOf('discussion').id }
  const privatePosts = Array.from({ length: 12 }, (_, index) => ({
    ...write(701 + index, noFolder, 5 * HOUR + index * DAY),
    recipientIds: [1, 2],
  }))
  const unpublished = [14, 1, 18, 14, 2].map((folderId, index) => {
    const { folder, room } = folders.find((each) => each.folder.id === folderId)!
    const isScheduled = index > 2
    return {
      ...write(721 + index, folder, HOUR + index * DAY, room, false, index === 1 ? questions : undefined),
      userId: 1,
      draft: !isScheduled,
      scheduledDraft: isScheduled,
      scheduledTime: isScheduled ? (Math.ceil(now / DAY) + index) * DAY + 9 * HOUR : undefined,
      comments: [],
      likedBy: [],
      views: [],
    }
  })
  // Not sorted by age: the private posts start again at five hours, the unpublished ones at one.
  return [...inRooms, ...privatePosts, ...unpublished]
}
