/*
 * Runs the dashboards' list hooks against a made-up tenant whose resolvers each test replaces. One
 * table of cases feeds two tests: that pages are joined without doubles or mixing, and that a
 * missing list counts as empty. Two more tests check how filters travel over AppSync, and that a
 * slow answer to a closed screen doesn't replace a newer one.
 */
import { act, screen } from '@testing-library/react'
import { useEffect } from 'react'
import { createTenant } from 'tenant/src/tenant'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { useAdminTrainingCoursesPaginated } from './query/useAdminTrainingCoursesPaginated'
import { useAdminTrainingDirectReportsPaginated } from './query/useAdminTrainingDirectReportsPaginated'
import { useAdminTrainingLearnersPaginated } from './query/useAdminTrainingLearnersPaginated'
import { useLearnerCourses } from './query/useLearnerCourses'
import { useMyTeamTasks } from './query/useMyTeamTasks'
import { useMyTeamUsers } from './query/useMyTeamUsers'
import { useMyTrainingPaginated } from './query/useMyTrainingPaginated'
import { usePolicyDashboard } from './query/usePolicyDashboard'
import { useRoomTaskDashboard } from './query/useRoomTaskDashboard'
import { useRoomTrainingPaginated } from './query/useRoomTrainingPaginated'
import { useTaskDashboard } from './query/useTaskDashboard'
import { useTasksAssignedToMe } from './query/useTasksAssignedToMe'
import { useTasksAssignedToUser } from './query/useTasksAssignedToUser'
import { useTasksCreatedByMe } from './query/useTasksCreatedByMe'
import { useTrainingDashboard } from './query/useTrainingDashboard'

type List = Record<string, unknown> & { data?: unknown }

/**
 * Filters that the paginated cases share; each case overrides one of them with `which`, so that
 * its two lists ask different questions.
 */
const all = { query: '', completeness: 'all' }
/** The root field, the list in it, its hook, and what that is asked for on demand. Lists differ by `which` alone. */
type ListCase = [root: string, field: string, useList: (which: string) => List, input?: (which: string) => unknown]
/**
 * Some hooks take `which` themselves, others get it with the question. A case without a fourth
 * entry has a hook that asks by itself when it is rendered.
 */
const lists: ListCase[] = [
  ['getTasksAssignedToMe', 'posts', () => useTasksAssignedToMe(), (which) => `q=${which}`],
  ['getTasksCreatedByMe', 'posts', () => useTasksCreatedByMe(), (which) => `q=${which}`],
  ['getMyTeamTasks', 'posts', () => useMyTeamTasks(), (which) => `q=${which}`],
  ['getMyTeamUsers', 'users', () => useMyTeamUsers(), (which) => `q=${which}`],
  [
    'getTasksAssignedToUser',
    'posts',
    () => useTasksAssignedToUser(),
    (which) => ({ userId: +which, filterString: '' }),
  ],
  ['getRoomTaskDashboard', 'posts', (which) => useRoomTaskDashboard({ roomId: which }), () => ''],
  ['getPolicyDashboard', 'users', (which) => usePolicyDashboard({ roomId: which }), () => ({ searchValue: '' })],
  ['getTaskDashboard', 'posts', (which) => useTaskDashboard({ type: 'assignedToUser', userId: +which }), () => ''],
  [
    'getTrainingDashboard',
    'items',
    () => useTrainingDashboard({ type: 'courses' }),
    (which) => ({ searchValue: which, filterString: '' }),
  ],
  ['getMyTrainingPaginated', 'courses', (which) => useMyTrainingPaginated({ ...all, completeness: which })],
  ['getAdminTrainingCoursesPaginated', 'courses', (query) => useAdminTrainingCoursesPaginated({ ...all, query })],
  [
    'getAdminTrainingLearnersPaginated',
    'learners',
    (city) => useAdminTrainingLearnersPaginated({ ...all, fieldFilters: { city } }),
  ],
  [
    'getAdminTrainingDirectReportsPaginated',
    'learners',
    (city) => useAdminTrainingDirectReportsPaginated({ ...all, fieldFilters: { city } }),
  ],
  [
    'getRoomTrainingPaginated',
    'learners',
    (city) => useRoomTrainingPaginated({ ...all, roomId: 1, fieldFilters: { city } }),
  ],
]

/** As a screen does that has just been opened. */
function useShown(which: string, [root, , useList, input]: ListCase) {
  const list = useList(which)
  // Hooks that ask on demand offer the function under the root field's name. For the others this
  // is undefined, and the effect does nothing.
  const ask = list[root] as ((input: unknown) => unknown) | undefined
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(() => void ask?.(input?.(which)), [])
  return list
}

/** The records that the screen would draw, and what stands beside them. */
const shown = ({ data }: List, field: string) => {
  // Some hooks give the bare array as `data`, others an object that holds it under `field`. Both
  // are brought to the second form here.
  const { progress, ...held } = (Array.isArray(data) ? { [field]: data } : (data ?? {})) as Record<string, unknown>
  return { progress, ids: (held[field] as { id: number }[] | undefined)?.map(({ id }) => id) }
}

test.each(lists)('%s grows page by page, each record once, and apart from others', async (...list) => {
  const [root, field] = list
  const tenant = createTenant()
  const questions: string[] = []
  const answer = (asked: { input: { cursor?: { page: number } } }) => {
    // The cursor is left out of the key, so a second page counts as the same question as its
    // first.
    const { cursor, ...question } = asked.input
    const key = JSON.stringify(question)
    if (!questions.includes(key)) questions.push(key)
    // Questions are numbered as they arrive. The first one gets ids 1 and 2, the second 11 and 12.
    // With the cursor's page 2 the first question gets 2 and 3: record 2 comes twice, and has to
    // be shown once.
    const first = 10 * questions.indexOf(key) + (cursor?.page ?? 1)
    // Only a first page has `progress`, so a hook that took it from the latest page would lose it.
    const list = {
      [field]: [{ id: first }, { id: first + 1 }],
      progress: cursor ? undefined : { totalTasks: 7 },
    }
    // The list stands at the root and also under both dashboard names, so one resolver suits hooks
    // that look for it at different depths.
    return {
      ...list,
      taskDashboard: list,
      trainingDashboard: list,
      cursor: { page: 2, lastId: first + 1, hasMore: !cursor },
    }
  }
  Object.assign(tenant.rootValue, { [root]: answer })

  // Both lists live in one component and share a client, so records that slipped from one into the
  // other would show.
  const { latest } = renderHookWithTenant(() => [useShown('1', list), useShown('2', list)], { tenant })
  const idsShown = () => latest().map((held) => shown(held, field).ids)
  await expect.poll(idsShown).toEqual([
    [1, 2],
    [11, 12],
  ])
  for (const place of [0, 1]) {
    // The hooks name this function differently; whichever is there gets called.
    const { fetchMore, fetchMoreTasks, fetchMoreUsers } = latest()[place]!
    await act((fetchMore ?? fetchMoreTasks ?? fetchMoreUsers) as () => Promise<void>)
  }
  await expect.poll(idsShown).toEqual([
    [1, 2, 3],
    [11, 12, 13],
  ])
  expect(latest().map(({ hasMore }) => hasMore)).toEqual([false, false])
  // Hooks with a bare array have no place for `progress` in it, so they are left out.
  if (!Array.isArray(latest()[0]!.data)) expect(shown(latest()[0]!, field).progress).toMatchObject({ totalTasks: 7 })
})

test.each(lists)('%s is empty, and no failure, where the server has no list', async (...list) => {
  const [root, field] = list
  const tenant = createTenant()
  // Null stands at each depth where a hook may look. The ids must become an empty array, not
  // undefined, which is what `shown` gives while there is no list.
  const nothing = { [field]: null }
  const answer = { ...nothing, taskDashboard: nothing, trainingDashboard: nothing }
  Object.assign(tenant.rootValue, { [root]: answer })
  const { latest } = renderHookWithTenant(() => useShown('1', list), { tenant })
  await expect.poll(() => shown(latest(), field).ids).toEqual([])
})

test('over AppSync what stands in profiles travels as text', async () => {
  const fieldFilters = { city: 'Kiel' }
  const { sent } = renderHookWithTenant(
    () => {
      useAdminTrainingLearnersPaginated({ ...all, fieldFilters })
      useAdminTrainingDirectReportsPaginated({ ...all, fieldFilters })
      useRoomTrainingPaginated({ ...all, roomId: 1, fieldFilters })
    },
    { appSettings: { graphql_settings: { useAppSync: true } } },
  )
  // Waits for the three requests first, since the loop below would pass on an empty list.
  await expect.poll(() => sent.length).toBe(3)
  for (const variables of sent.flatMap(Object.values))
    expect(variables).toMatchObject({ input: { fieldFilters: '{"city":"Kiel"}' } })
})

/**
 * Shows two on-demand lists as one line of text, such as "record 2,record 2". A list that hasn't
 * come leaves its side of the comma empty.
 */
function Records() {
  const { getTasksAssignedToMe, data: tasks } = useTasksAssignedToMe()
  const { getLearnerCourses, data: courses } = useLearnerCourses()
  useEffect(() => {
    void getTasksAssignedToMe('')
    void getLearnerCourses(1)
  }, [getTasksAssignedToMe, getLearnerCourses])
  return <p>{[tasks, courses].map((records) => records?.map(({ id }) => `record ${id}`)).join()}</p>
}

test('a late answer to an earlier visit takes the place of no newer one', async () => {
  const tenant = createTenant()
  // Replaces both resolvers for later requests. Those that have already begun keep waiting for the
  // `asked` they were started with.
  const answerWith = (id: number, asked = Promise.resolve()) =>
    Object.assign(tenant.rootValue, {
      getTasksAssignedToMe: () => asked.then(() => ({ posts: [{ id }] })),
      getLearnerCourses: () => asked.then(() => ({ courses: [{ id }] })),
    })
  // The promise below runs its function at once, so `arrive` is the real resolver before anything
  // is rendered.
  let arrive = () => {}
  answerWith(
    1,
    new Promise((done) => {
      arrive = done
    }),
  )
  const { rerender, sent } = renderWithTenant(<Records key="earlier" />, { tenant })
  await expect.poll(() => sent.length).toBe(2)
  // Without this pause the first visit's requests might reach the resolvers set next, and nothing
  // would be late.
  await act(() => new Promise((done) => setTimeout(done))) // the server has begun
  answerWith(2)
  // A different key makes React drop the first element and mount a new one, as when a screen is
  // left and opened again.
  rerender(<Records key="later" />)
  await screen.findByText('record 2,record 2')
  arrive()
  // Gives the released answers time to come through; the text must still be that of the second
  // visit.
  await act(() => new Promise((done) => setTimeout(done, 30)))
  screen.getByText('record 2,record 2')
})
