/*
 * Works out how far members are with their courses and serves it as lists, totals and mailed
 * reports. A `Choice` turns the caller into the members to look at, and a list and its totals use
 * the same one, so that both cover the same people. Lists are cut by `pageFor`, while totals take
 * no notice of search or filters. Rooms go through `learnersIn` instead, as rights in the room
 * decide whom the caller follows there.
 */
import { pick, sortBy, sumBy } from 'es-toolkit'
import { GraphQLError } from 'graphql'
import type { Caller, TenantContext } from '../../context.ts'
import type { Member } from '../../data/members.ts'
import { sendMail } from '../../mails.ts'
import { isAdministrator } from '../accountRights.ts'
import { isCalled } from '../members/members.ts'
import { hasInProfile } from '../members/profileValues.ts'
import { findRoom, mayChangeRoom } from '../rooms/roomAccess.ts'
import { type Course, courseRow, coursesAmong, coursesOf, learnerRow, learns, lessonsFor } from './courses.ts'
import { readFilters } from './taskFilters.ts'
import { reportsOf } from './teams.ts'

/**
 * Null and absent mean the same in each field: it narrows nothing, and without a cursor the first
 * page is given.
 */
interface Wanted {
  query?: string | null
  completeness?: string | null
  fieldFilters?: Record<string, string> | null
  cursor?: { page?: number }
}
type Input<Fields = Wanted> = { input: Fields }
type Report = Input<{ roomId?: number; email: string }>
/**
 * Says the same as `Wanted` in other words: `searchValue` becomes `query`, and `completeness` is
 * read out of `filterString`.
 */
interface DashboardWanted extends Pick<Wanted, 'cursor'> {
  roomId?: number
  searchValue?: string
  /** Such as "completeness=all". */
  filterString?: string
}
/**
 * Fits the result of any list in `dashboards`: each fills one of the two arrays and leaves out the
 * other.
 */
interface Page {
  courses?: Record<string, unknown>[]
  learners?: Record<string, unknown>[]
  cursor: object
}
/** Whose trainings are asked for. */
type Choice = (userId: number) => Member[]

/**
 * `pageFor` refuses any other word, and `getTrainingDashboard` hands these to `readFilters` for
 * `completeness`.
 */
const completenesses = ['all', 'incomplete', 'complete']

const PAGE_SIZE = 30

/**
 * Those that are as complete as asked for, page by page. The cursor's `page` is the last id: who has completed something
 * meanwhile moves nobody off the next page.
 */
function pageFor<Row extends { id: number; isComplete: boolean }>(rows: Row[], { completeness, cursor }: Wanted) {
  const wanted = completeness ?? 'all'
  // The comparison below would take an unknown word for "incomplete", so it has to fail here.
  if (!completenesses.includes(wanted)) throw new GraphQLError(`There is no completeness "${wanted}"`)
  // The cursor works only in the order of ids: of 4, 9 and 12, a `page` of 9 leaves 12. Without a
  // cursor, 0 lets every positive id through.
  const rest = sortBy(rows, ['id']).filter(
    ({ id, isComplete }) => id > (cursor?.page ?? 0) && (wanted === 'all' || isComplete === (wanted === 'complete')),
  )
  const entries = rest.slice(0, PAGE_SIZE)
  // With 31 rows left, 30 are given and `hasMore` is true; with 30 it is false. An empty page has
  // no last id, and asking again with that `page` undefined would start from the beginning.
  return { entries, cursor: { page: entries.at(-1)?.id, hasMore: rest.length > entries.length } }
}

/** How far learners are with their courses. */
export const trainings = (tenant: TenantContext) => {
  const { data } = tenant

  // Gives a list, too, so that the caller's own trainings run through the same functions as those
  // of a team.
  const self: Choice = (userId) => data.members.filter(({ id }) => id === userId)
  const directReports: Choice = (userId) => reportsOf(data, userId)
  /** Administrators follow everybody, and managers those who report to them. */
  const followedBy: Choice = (userId) =>
    isAdministrator(data, userId) ? data.members.filter(({ disabled }) => !disabled) : reportsOf(data, userId)

  /** A room's owners follow all who learn there. */
  function learnersIn(roomId: number, userId: number) {
    const room = findRoom(data, roomId, userId)
    // Rooms are compared as objects, so `coursesOf` and `findRoom` must give the very same one. A
    // room without a course is treated as a course without lessons, not as an error.
    const course = coursesOf(data).find((each) => each.room === room) ?? { room, lessons: [] }
    // Unlike `followedBy`, this takes in disabled members for those who may change the room;
    // `learns` then decides who stays.
    const followed = mayChangeRoom(data, room, userId) ? data.members : reportsOf(data, userId)
    return { course, learners: followed.filter((member) => learns(course, member)) }
  }

  // Takes the choice first and returns the resolver, so one function serves both the caller's own
  // courses and those of the members followed.
  const courseList =
    (choose: Choice) =>
    ({ input }: Input, { userId }: Caller) => {
      const text = (input.query ?? '').trim().toLowerCase()
      // The rows are worked out for the chosen members, so `isComplete` speaks of them and not of
      // the caller. An empty text is part of every name.
      const found = coursesAmong(data, choose(userId)).filter(({ name }) => name.toLowerCase().includes(text))
      const { entries, cursor } = pageFor(found, input)
      return { courses: entries, cursor }
    }
  function learnersAmong(members: Member[], courses: Course[], input: Wanted, userId: number) {
    const reader = { data, userId }
    // Members are narrowed before `learnerRow` runs, which spares the rows of those left out.
    // Completeness has to wait for `pageFor`, since only the row tells it. The rows measure by the
    // `courses` passed in: for a room that is its one course, otherwise all of them.
    const found = members
      .filter(isCalled(input.query ?? '', reader))
      .filter(hasInProfile(reader, input.fieldFilters ?? {}))
      .map((member) => learnerRow(data, member, courses))
    const { entries, cursor } = pageFor(found, input)
    return { learners: entries, cursor }
  }
  const learnerList =
    (choose: Choice) =>
    ({ input }: Input, { userId }: Caller) =>
      learnersAmong(choose(userId), coursesOf(data), input, userId)
  const totals =
    (choose: Choice) =>
    (_: unknown, { userId }: Caller) => {
      // `totalLearners` below is the number of these members, whether or not they have a course.
      const members = choose(userId)
      const courses = coursesAmong(data, members)
      return {
        totalCourses: courses.length,
        totalLessons: sumBy(courses, ({ trainingDashboard: { totalLessons } }) => totalLessons),
        totalLearners: members.length,
        coursesCompleted: courses.filter(({ isComplete }) => isComplete).length,
      }
    }

  function mailReport(to: string, name: string, learners: Member[]) {
    // The learners serve for this check alone; `sendMail` gets none of them.
    if (!learners.length) throw new GraphQLError('There is nobody whose trainings you can follow')
    sendMail(tenant, { kind: 'report', to, name })
    return true
  }

  const lists = {
    getMyTrainingPaginated: courseList(self),
    getAdminTrainingCoursesPaginated: courseList(followedBy),
    getAdminTrainingLearnersPaginated: learnerList(followedBy),
    getAdminTrainingDirectReportsPaginated: learnerList(directReports),
    getRoomTrainingPaginated({ input }: Input<Wanted & { roomId: number }>, { userId }: Caller) {
      const { course, learners } = learnersIn(input.roomId, userId)
      const page = learnersAmong(learners, [course], input, userId)
      // Lessons are added after paging, so they are looked up for the learners of one page only.
      const withLessons = page.learners.map((learner) => ({
        ...learner,
        trainingDashboard: { ...learner.trainingDashboard, lessons: lessonsFor(data, course, learner.id) },
      }))
      return { ...page, learners: withLessons }
    },
  }

  const progress = {
    getMyTrainingProgress: totals(self),
    getAdminTrainingCoursesProgress: totals(followedBy),
    getAdminTrainingLearnersProgress: totals(followedBy),
    getAdminTrainingDirectReportsProgress: totals(directReports),
    getRoomTrainingProgress({ roomId }: { roomId: number }, { userId }: Caller) {
      const { course, learners } = learnersIn(roomId, userId)
      // These figures have the shape of a course row, not that of `totals`.
      return courseRow(data, course, learners).trainingDashboard
    },
  }
  // Each pair is a list and the totals that belong to it. `as const` keeps the pairs as tuples, so
  // that each half has its own type when `getTrainingDashboard` takes them apart.
  const dashboards = {
    room: [lists.getRoomTrainingPaginated, progress.getRoomTrainingProgress],
    myTraining: [lists.getMyTrainingPaginated, progress.getMyTrainingProgress],
    courses: [lists.getAdminTrainingCoursesPaginated, progress.getAdminTrainingCoursesProgress],
    learners: [lists.getAdminTrainingLearnersPaginated, progress.getAdminTrainingLearnersProgress],
  } as const

  return {
    ...lists,
    ...progress,

    getLearnerCourses({ userId: learnerId }: { userId: number }, { userId }: Caller) {
      // The caller is put in first, so members reach their own courses even if they follow nobody.
      // Being in both lists does no harm, as `find` stops at the first.
      const learner = [...self(userId), ...followedBy(userId)].find(({ id }) => id === learnerId)
      if (!learner) throw new GraphQLError('Only administrators and managers can follow the trainings of others')
      const courses = coursesOf(data).filter((course) => learns(course, learner))
      return {
        courses: courses.map((course) => {
          // With one learner passed, the figures are that learner's own. They move from
          // `trainingDashboard` to `typeSpecificProps`, next to the lessons.
          const { trainingDashboard, ...row } = courseRow(data, course, [learner])
          const { totalLessons, lessonsCompleted } = trainingDashboard
          const lessons = lessonsFor(data, course, learnerId)
          return { ...row, typeSpecificProps: { totalLessons, lessonsCompleted, lessons } }
        }),
      }
    },

    getTrainingDashboardReport({ input: { roomId, email } }: Report, { userId }: Caller) {
      // A missing or zero `roomId` means everybody the caller follows; otherwise the room's rules
      // decide and the mail bears its name.
      if (!roomId) return mailReport(email, 'Trainings', followedBy(userId))
      const { course, learners } = learnersIn(roomId, userId)
      return mailReport(email, course.room.name, learners)
    },
    getTrainingDashboardDirectReportsReport: ({ input: { email } }: Report, { userId }: Caller) =>
      mailReport(email, 'Trainings of direct reports', reportsOf(data, userId)),

    /** One of these lists as plain records, with its totals. */
    getTrainingDashboard({ input }: Input<DashboardWanted & { type: keyof typeof dashboards }>, caller: Caller) {
      // Only the pair for a room reads `roomId`; for the others the 0 has no effect.
      const { type, roomId = 0, searchValue: query, filterString, cursor } = input
      const filters = readFilters(filterString, { completeness: completenesses })
      const wanted = { input: { roomId, query, cursor, ...filters } }
      const [read, readTotals] = dashboards[type]
      const page: Page = read(wanted, caller)
      const items = [...(page.courses ?? []), ...(page.learners ?? [])].map((row) =>
        pick(row, ['id', 'name', 'displayName', 'trainingDashboard']),
      )
      // The totals get the room alone, so they stay the same while somebody searches or filters.
      return { trainingDashboard: { items, progress: readTotals({ roomId }, caller) }, cursor: page.cursor }
    },
  }
}
