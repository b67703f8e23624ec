/*
 * Builds the rooms and the lesson posts for a fixed list of courses. courseRooms turns each course
 * into a room with one folder, and createLessons finds that room again by its id and writes a post
 * per lesson into the folder. Both derive ids from places in the list, so the rooms given to
 * createLessons must include those of courseRooms.
 */
import { now } from '../now.ts'
import { createRoomPost, ticksOf } from './createPost.ts'
import { formOf } from './forms.ts'
import type { Post } from './posts.ts'
import type { Room } from './rooms.ts'

interface Course {
  name: string
  icon: string
  /** The first and the last learner, by their ids. */
  learners: [from: number, to: number]
  lessons: string[]
}

/**
 * The order fixes the ids: a course put in between moves the rooms, folders and lessons of those
 * after it.
 */
const courses: Course[] = [
  {
    name: 'Welcome to the fleet',
    icon: 'faShip',
    learners: [1, 150],
    lessons: ['Who is who', 'Your first week', 'Where to ask'],
  },
  { name: 'Fire protection', icon: 'faFire', learners: [1, 60], lessons: ['Alarm signals', 'Extinguishers'] },
  { name: 'Data protection', icon: 'faLock', learners: [2, 90], lessons: ['What we may store', 'A safe password'] },
  // The next two are for the same learners.
  { name: 'Food hygiene', icon: 'faUtensils', learners: [5, 34], lessons: ['Clean hands', 'Cold chain'] },
  { name: 'Allergies on board', icon: 'faAllergies', learners: [5, 34], lessons: ['The fourteen allergens'] },
  { name: 'Leading a watch', icon: 'faUserClock', learners: [2, 5], lessons: ['Handing over', 'Speaking up'] },
  { name: 'Ropes and winches', icon: 'faLink', learners: [40, 80], lessons: ['Snap-back zones', 'Splicing'] },
  { name: 'Engine diagnostics', icon: 'faCogs', learners: [60, 110], lessons: ['Reading the gauges', 'Oil samples'] },
  { name: 'Passenger service', icon: 'faSmile', learners: [90, 150], lessons: ['Good morning', 'Complaints'] },
  { name: 'Ice navigation', icon: 'faSnowflake', learners: [100, 120], lessons: ['Reading ice charts'] },
]

const FIRST_ROOM = 17
const FIRST_FOLDER = 42
/**
 * The 19 lessons take 851 to 869. createPolicies starts at 881, which leaves space for 30.
 */
const FIRST_LESSON = 851
const DAY = 24 * 3600

/** Rooms that only teach. They stand in no menu and no home feed: members come to them by their trainings. */
export const courseRooms = () =>
  courses.map(({ name, icon, learners: [from, to] }, place) => {
    // Both ends count, so [5, 34] gives 30 members. The last one also owns the room and is thereby
    // the author of its lessons.
    const memberIds = Array.from({ length: to - from + 1 }, (_, at) => from + at)
    return {
      id: FIRST_ROOM + place,
      name,
      memberIds,
      ownerIds: [to],
      subscriberIds: [],
      folders: [{ id: FIRST_FOLDER + place, name: 'Lessons', subscriberIds: [], formId: formOf('training').id }],
      type: 'Discussion',
      svgIcon: { name: icon, type: 'solid', color: '#ffffff', backgroundColor: '#1F6A7A' },
      area: 'Courses',
      typeSpecificProps: { roomSettings: { hidePostsFromHomefeed: true } },
    }
  })

/** The lessons of these rooms. Learners take one after the other; some have taken all, and some none. */
export function createLessons(rooms: Room[]): Post[] {
  // Here `at` counts within a course, and `place` below counts over all: Alarm signals has `at` 0
  // but place 3, hence id 854.
  const all = courses.flatMap(({ lessons }, course) => lessons.map((title, at) => ({ title, at, course, lessons })))
  return all.map(({ title, at, course, lessons }, place) => {
    const room = rooms.find(({ id }) => id === FIRST_ROOM + course)!
    // The remainder is the number of lessons done, counted from the first, so nobody skips one.
    // With 3 lessons in course 0, member 4 has done none and member 7 all three.
    const taking = room.memberIds.filter((id) => (id + course) % (lessons.length + 1) > at)
    const facts = { id: FIRST_LESSON + place, createdTimestamp: now() - (500 - place) * DAY, answers: ticksOf(taking) }
    const body = '<p>Take your time, and ask whatever you want to know below.</p>'
    return createRoomPost(room, room.folders[0]!, facts, title, { body })
  })
}
