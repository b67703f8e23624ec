import { pick, sumBy } from 'es-toolkit'
import type { Data } from '../../data/data.ts'
import type { Member } from '../../data/members.ts'
import type { Post } from '../../data/posts.ts'
import type { Room } from '../../data/rooms.ts'
import { typeOf } from '../forms/forms.ts'
import { hasCompleted, isCurrent } from '../posts/postAccess.ts'

/** A room with a folder for trainings, and with these as its lessons. */
export interface Course {
  room: Room
  /** In the order in which they were written. */
  lessons: Post[]
}

export function coursesOf(data: Data): Course[] {
  const isTraining = (each: { formId: number }) => typeOf(data, each) === 'training'
  const lessons = data.posts
    .filter((post) => isCurrent(post) && isTraining(post))
    .toSorted((a, b) => a.createdTimestamp - b.createdTimestamp || a.id - b.id)
  return data.rooms
    .filter(({ folders }) => folders.some(isTraining))
    .map((room) => ({ room, lessons: lessons.filter(({ roomId }) => roomId === room.id) }))
}

export const learns = ({ room }: Course, { id, disabled }: Member) => !disabled && room.memberIds.includes(id)

/** One without lessons is never complete. */
const isDone = (completed: number, total: number) => total > 0 && completed === total

export const lessonsFor = (data: Data, { lessons }: Course, memberId: number) =>
  lessons.map((lesson) => ({
    postId: lesson.id,
    name: lesson.content.title,
    completed: hasCompleted(data, lesson, memberId),
  }))

const countDone = (data: Data, { lessons }: Course, { id }: Member) =>
  lessons.filter((lesson) => hasCompleted(data, lesson, id)).length

/** How the course goes for those of the members who take it. */
export function courseRow(data: Data, course: Course, members: Member[]) {
  const learners = members.filter((member) => learns(course, member))
  const done = learners.map((learner) => countDone(data, course, learner))
  const totalLessons = course.lessons.length
  const learnersCompleted = done.filter((count) => isDone(count, totalLessons)).length
  return {
    ...pick(course.room, ['id', 'name', 'bannerIconUrl', 'iconUrl', 'svgIcon']),
    isComplete: isDone(learnersCompleted, learners.length),
    trainingDashboard: {
      totalLessons,
      lessonsCompleted: sumBy(done, (count) => count),
      totalLearners: learners.length,
      learnersCompleted,
    },
  }
}

/** The courses that any of the members take. */
export const coursesAmong = (data: Data, members: Member[]) =>
  coursesOf(data)
    .map((course) => courseRow(data, course, members))
    .filter(({ trainingDashboard: { totalLearners } }) => totalLearners > 0)

/** How the member is with those of the courses that are the member's own. */
export function learnerRow(data: Data, member: Member, courses: Course[]) {
  const own = courses
    .filter((course) => learns(course, member))
    .map((course) => ({ total: course.lessons.length, done: countDone(data, course, member) }))
  const coursesCompleted = own.filter(({ done, total }) => isDone(done, total)).length
  return {
    ...member,
    isComplete: isDone(coursesCompleted, own.length),
    trainingDashboard: {
      totalLessons: sumBy(own, ({ total }) => total),
      lessonsCompleted: sumBy(own, ({ done }) => done),
      totalCourses: own.length,
      coursesCompleted,
    },
  }
}
