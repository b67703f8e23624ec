/*
 * Checks the training lists, their figures and their reports, asked as administrator, manager and
 * learner. openTenant turns the courses below into rooms with a training folder, and their lessons
 * into posts that hold who has taken them. Through read and names the tests ask for one list at a
 * time; the table compares the names in it, the later tests its numbers. Some tests change answers
 * directly in the data to see that figures and pages follow.
 */
import { type Answer, startTenant } from 'tests/startTenant'
import { expect, test } from 'vitest'
import { createPost } from './data/createPost'
import { formOf } from './data/forms'

/** Ben leads Dmitri and Eva, Ada administers, and Farid has no course. Chiara, who would, has left. */
const [ADA, BEN, CHIARA, DMITRI, EVA, FARID] = [1, 2, 3, 4, 5, 6]

/**
 * A course in short form: openTenant makes a room of it, with the learners as its members and a
 * post for each lesson.
 */
interface Course {
  name: string
  learners: number[]
  /** Who has taken each of the lessons. */
  lessons: number[][]
}
/**
 * Knots has two lessons, of which Dmitri has taken one and Eva both. Sails has one that both have
 * taken. Tides has none, so nobody can have completed it.
 */
const courses: Course[] = [
  { name: 'Knots', learners: [BEN, DMITRI, EVA, CHIARA], lessons: [[DMITRI, EVA], [EVA]] },
  { name: 'Sails', learners: [DMITRI, EVA], lessons: [[DMITRI, EVA]] },
  { name: 'Tides', learners: [BEN, EVA], lessons: [] },
]

/** Knots have a draft and an archived lesson, too. */
function openTenant() {
  const { tenant, ask } = startTenant()
  const { data } = tenant
  // Leaves the six members named above, so that lists of everybody stay short and known.
  data.members = data.members.slice(0, 6)
  const managers: Record<number, number[]> = { [DMITRI]: [BEN], [EVA]: [BEN], [CHIARA]: [BEN] }
  // Overwrites the managers of the sample data, so only Ben has a team.
  for (const member of data.members) member.managerIds = managers[member.id] ?? []
  data.members[CHIARA - 1]!.disabled = true
  const [room] = data.rooms
  const formId = formOf('training').id
  // Each course gets one folder, with the same id as its room and the training form. Lessons are
  // written into that folder.
  data.rooms = courses.map(({ name, learners }, at) => ({
    ...room!,
    id: at + 1,
    name,
    memberIds: learners,
    ownerIds: [BEN],
    folders: [{ ...room!.folders[0]!, id: at + 1, formId }],
  }))
  // The room's id serves as the folder's id too. The id 0 is provisional and replaced below, once
  // all posts are together. A response of 1 marks a lesson as taken.
  const lessonBy = (roomId: number, taken: number[]) => ({
    ...createPost({ id: 0, userId: BEN, roomId, folderId: roomId, createdTimestamp: 0 }, 'Lesson'),
    formId,
    answers: Object.fromEntries(taken.map((id) => [id, { response: 1, checkedIn: false }])),
  })
  const written = courses.flatMap(({ lessons }, at) => lessons.map((taken) => lessonBy(at + 1, taken)))
  // The draft and the archived lesson must count nowhere, although Ben has taken the archived one.
  data.posts = [...written, { ...lessonBy(1, []), draft: true }, { ...lessonBy(1, [BEN]), archived: true }]
  // Ids follow the order: 1 and 2 are lessons of Knots, 3 is that of Sails, then come the draft
  // and the archived one.
  data.posts.forEach((post, at) => {
    post.id = at + 1
  })
  // Asks for one list by the name of its query. The type is a parameter because the list of a room
  // has an input of its own.
  const read = (userId: number, name: string, input?: object, type = 'TrainingInput') => {
    // Left open on purpose: courses and learners each add their own figures and close the braces.
    const row = 'trainingDashboard { totalLessons lessonsCompleted'
    const courseRow = `courses { name ${row} totalLearners learnersCompleted } }`
    const learnerRow = `learners { displayName ${row} totalCourses coursesCompleted lessons { name completed } } }`
    // The name decides what can be selected: those with Courses or My list courses, the others
    // learners.
    const fields = /Courses|My/.test(name) ? courseRow : learnerRow
    return ask(userId, `query ($input: ${type}!) { ${name}(input: $input) { ${fields} cursor { page hasMore } } }`, {
      input: { ...input },
    })
  }
  // Joins the names with commas, learners by their first name. An empty list gives an empty text,
  // and a refusal has no rows and is returned as it is.
  async function names(userId: number, name: string, input?: object) {
    const answer = await read(userId, name, input)
    const rows = answer.courses ?? answer.learners
    return rows ? rows.map((row: Answer) => row.name ?? row.displayName.split(' ')[0]).join() : answer
  }
  return { tenant, ask, read, names }
}

const mine = 'getMyTrainingPaginated'
const byCourse = 'getAdminTrainingCoursesPaginated'
const byLearner = 'getAdminTrainingLearnersPaginated'
const reports = 'getAdminTrainingDirectReportsPaginated'

test.each<[string, number, string, object, string]>([
  ['one’s own courses', BEN, mine, {}, 'Knots,Tides'],
  ['nothing for who takes none', FARID, mine, {}, ''],
  ['what one has completed', DMITRI, mine, { completeness: 'complete' }, 'Sails'],
  ['no course without lessons as complete', EVA, mine, { completeness: 'complete' }, 'Knots,Sails'],
  ['what one has still to do', EVA, mine, { completeness: 'incomplete' }, 'Tides'],
  ['all courses for administrators', ADA, byCourse, {}, 'Knots,Sails,Tides'],
  ['courses by their names', ADA, byCourse, { query: ' SAIL ' }, 'Sails'],
  ['courses that all have completed', ADA, byCourse, { completeness: 'complete' }, 'Sails'],
  ['everybody for administrators', ADA, byLearner, {}, 'Ada,Ben,Dmitri,Eva,Farid'],
  ['their team for managers', BEN, byLearner, {}, 'Dmitri,Eva'],
  ['nobody for others', EVA, byLearner, {}, ''],
  ['no courses for others', EVA, byCourse, {}, ''],
  ['direct reports alone, even for administrators', ADA, reports, {}, ''],
  ['direct reports', BEN, reports, { query: 'eva' }, 'Eva'],
  ['learners by a field', ADA, byLearner, { fieldFilters: { first_name: 'EV', job_title: '' } }, 'Eva'],
  [
    'a refusal of unknown fields',
    ADA,
    byLearner,
    { fieldFilters: { shoe: '' } },
    'There is no field "shoe" in profiles',
  ],
  [
    'a refusal of what is no state',
    ADA,
    byCourse,
    { completeness: 'completed' },
    'There is no completeness "completed"',
  ],
])('trainings: %s', async (_, userId, name, input, expected) => {
  // Compared in full, so the order of the names and the exact words of a refusal count.
  expect(await openTenant().names(userId, name, input)).toBe(expected)
})

test('every figure is counted from the lessons that are there now', async () => {
  const { tenant, ask, read } = openTenant()
  // The figures of one row, the first unless told otherwise.
  const figures = async (userId: number, name: string, at = 0, input = {}, type?: string) => {
    const answer = await read(userId, name, input, type)
    return (answer.courses ?? answer.learners)[at].trainingDashboard
  }
  const totals = (userId: number, name: string) => ask(userId, `{ ${name} { totalCourses totalLessons } }`)
  // Knots: two lessons without the draft and the archived one, three learners without Chiara, who
  // is disabled, and only Eva has taken both.
  expect(await figures(ADA, byCourse)).toMatchObject({ totalLessons: 2, totalLearners: 3, learnersCompleted: 1 })
  // The second report is Eva: three courses with 2, 1 and 0 lessons. Tides has none and does not
  // count as completed.
  expect(await figures(BEN, reports, 1)).toMatchObject({ totalCourses: 3, coursesCompleted: 2, totalLessons: 3 })
  // The second learner of Knots is Dmitri, who has taken the first lesson of two.
  expect(await figures(BEN, 'getRoomTrainingPaginated', 1, { roomId: 1 }, 'RoomTrainingInput')).toMatchObject({
    lessonsCompleted: 1,
    lessons: [{ completed: true }, { completed: false }],
  })
  expect(await totals(DMITRI, 'getMyTrainingProgress')).toEqual({ totalCourses: 2, totalLessons: 3 })

  const highlights = () =>
    ask(DMITRI, '{ getPostList(input: { type: "home" }) { homefeedHighlights } }').then(
      ({ homefeedHighlights }) => homefeedHighlights.trainings?.value,
    )
  // What is open for Dmitri is Knots, where the second lesson is missing.
  expect(await highlights()).toBe(1)
  // The second lesson of Knots, written straight into the data: no mutation runs, so a stored
  // figure would now be out of date.
  tenant.data.posts[1]!.answers![DMITRI] = { response: 1, checkedIn: false }
  expect(await figures(ADA, byCourse)).toMatchObject({ learnersCompleted: 2 })
  // With nothing left to do the entry is gone, and is not shown as 0.
  expect(await highlights()).toBeUndefined()
  const { courses: own } = await ask(BEN, `{ getLearnerCourses(userId: ${DMITRI}) }`)
  // An empty object matches any lesson, but the array still has to hold exactly two.
  expect(own[0]).toMatchObject({
    name: 'Knots',
    typeSpecificProps: { totalLessons: 2, lessonsCompleted: 2, lessons: [{ postId: 1, completed: true }, {}] },
  })
  // Ben leads Dmitri and may read this; Eva learns beside him and may not.
  expect(await ask(EVA, `{ getLearnerCourses(userId: ${DMITRI}) }`)).toMatch(/^Only/)
})

test('reports are mailed to those who follow somebody; the general dashboard tells no more than the lists', async () => {
  const { tenant, ask } = openTenant()
  // Room 0 stands for no certain room; with 1 the report is about Knots and bears its name.
  const order = (userId: number, name: string, roomId = 0) =>
    ask(userId, `{ ${name}(input: { roomId: ${roomId}, email: "a@b" }) }`)
  expect(await order(ADA, 'getTrainingDashboardReport')).toBe(true)
  expect(await order(BEN, 'getTrainingDashboardReport', 1)).toBe(true)
  expect(await order(BEN, 'getTrainingDashboardDirectReportsReport')).toBe(true)
  // Being an administrator gives nobody direct reports, so there is nothing to mail.
  expect(await order(ADA, 'getTrainingDashboardDirectReportsReport')).toMatch(/^There is nobody/)
  expect(await order(EVA, 'getTrainingDashboardReport')).toMatch(/^There is nobody/)
  // Three mails for the three accepted orders, so the refused ones have sent none.
  expect(tenant.data.outbox).toMatchObject([{ to: 'a@b' }, { name: 'Knots' }, {}])

  const dashboard = (filterString: string) =>
    ask(
      ADA,
      `{ getTrainingDashboard(input: { type: learners, searchValue: "eva", filterString: "${filterString}" }) {
      trainingDashboard { items progress } cursor { hasMore } } }`,
    )
  // The search narrows the items to Eva, while the progress still counts all five who are active.
  expect(await dashboard('completeness=incomplete')).toMatchObject({
    trainingDashboard: { items: [{ id: EVA, trainingDashboard: { totalCourses: 3 } }], progress: { totalLearners: 5 } },
  })
  // The items are selected without naming their fields, so whatever the tenant puts in them would
  // reach the reader.
  expect(JSON.stringify(await dashboard(''))).not.toContain('password')
  expect(await dashboard('status=new')).toMatch(/"status"/)
})

test('who has completed a course meanwhile moves nobody off the next page', async () => {
  const { tenant, read } = openTenant()
  const { members, rooms, posts } = tenant.data
  const [ada] = members
  // 35 copies of Ada that differ in id and name. Each name from 101 to 135 contains a 1, so the
  // query finds them all.
  for (let id = 101; id <= 135; id++) members.push({ ...ada!, id, displayName: `${id}` })
  // The last 35 are the copies, which become the only learners of Sails.
  rooms[1]!.memberIds = members.map(({ id }) => id).slice(-35)
  const lesson = posts.find(({ roomId }) => roomId === 2)!
  const input = { query: '1', completeness: 'incomplete' }
  const first = await read(ADA, byLearner, input)
  // The first copy completes the course between the pages and no longer fits the filter. Skipping
  // 30 of the 34 left would show 4 and lose one; the second page must still have 5.
  lesson.answers![101] = { response: 1, checkedIn: false }
  const next = await read(ADA, byLearner, { ...input, cursor: { page: first.cursor.page } })
  expect([first, next].map(({ learners, cursor }) => [learners.length, cursor.hasMore])).toEqual([
    [30, true],
    [5, false],
  ])
})
