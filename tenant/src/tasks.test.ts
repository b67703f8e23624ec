/*
 * Checks the task lists of the tenant through GraphQL, asked as different members. Each test calls
 * openTenant, which replaces the tenant's posts by a few written ones and sets who manages whom,
 * and then asks through list or titles. The table compares titles in their order, or part of a
 * refusal. The later tests follow team figures, the count on the home page and the paging, and
 * some write straight into the tenant's data between two questions.
 */
import { mapValues } from 'es-toolkit/object'
import { type Answer, startTenant } from 'tests/startTenant'
import { expect, test } from 'vitest'
import { createPost } from './data/createPost'
import { formOf } from './data/forms'

/** Eva reports to Chiara, and Farid to Eva. Ben is no manager, and Ada leads none of them. */
const [ADA, BEN, CHIARA, EVA, FARID] = [1, 2, 3, 5, 6]
/**
 * Builds the rows that assigned_to holds: to(2, 5) gives [{ user_id: 2 }, { user_id: 5 }].
 */
const to = (...ids: number[]) => ids.map((user_id) => ({ user_id }))

/**
 * A short form of a post, which openTenant completes. Answers decide the kind: with them it
 * becomes a task with a state for each member, without them a work order whose one state is
 * form.done.
 */
interface Task {
  title: string
  /**
   * The author, who is Chiara if none is given.
   */
  userId?: number
  /** What the members have answered, in place of one state for all. */
  answers?: Record<number, string>
  /**
   * Plain values by the name of their field; openTenant wraps each as { name, value }.
   */
  form?: object
}
/**
 * The place in this list gives both id and age: Hull is post 1 and the oldest, Oath is post 5.
 * Inserting a task in between moves the ids that later tests use.
 */
const all: Task[] = [
  { title: 'Hull', form: { done: 'In progress', due_date: 300, assigned_to: to(BEN, EVA), priority: 'High' } },
  { title: 'a&amp;b=c+d', form: { done: 'Not started', assigned_to: to(BEN) } },
  { title: 'Sails', form: { done: 'Completed', due_date: 100, assigned_to: to(BEN), priority: 'Low' } },
  { title: 'Ropes', userId: BEN, form: { done: 'Not started', due_date: 200, assigned_to: to(FARID) } },
  {
    title: 'Oath',
    answers: { [BEN]: 'Completed', [EVA]: 'Completed', [FARID]: 'In Progress' },
    form: { due_date: 400 },
  },
  { title: 'Nobody’s', form: { done: 'Not started', assigned_to: [] } },
]

/** The tasks are the only posts, in a room of all. */
function openTenant(written = all) {
  const { tenant, ask } = startTenant()
  const { members, rooms } = tenant.data
  // From member to manager. The loop overwrites managerIds of all members, so Eva gets [3],
  // whoever is not in the map gets [], and no relation from the sample data reaches the team
  // lists.
  const managers: Record<number, number> = { [EVA]: CHIARA, [FARID]: EVA }
  for (const member of members) member.managerIds = [managers[member.id] ?? []].flat()
  const room = rooms[0]!
  room.memberIds = [ADA, BEN, CHIARA, EVA, FARID]
  // The creation time is the place as well, so sorting by creation date, newest first, turns the
  // order of the list round.
  tenant.data.posts = written.map(({ title, answers, form = {}, userId = CHIARA }, place) => {
    const post = createPost({ id: place + 1, userId, roomId: room.id, createdTimestamp: place }, title)
    // The form has to fit the way the state is kept: per member in answers, or once for all in the
    // field done.
    post.formId = formOf(answers ? 'task' : 'work_order').id
    post.content.form = mapValues(form, (value, name) => ({ name: `${name}`, value }))
    // Stays undefined for work orders, which have no answers of their own.
    post.answers = answers && mapValues(answers, (response) => ({ response, checkedIn: false }))
    return post
  })
  // The name of the query is written into the text, since GraphQL takes variables for arguments
  // only. The whole answer comes back, with the cursor.
  const list = (userId: number, name: string, input: object) =>
    ask(
      userId,
      `query ($input: NewTaskDashboardInput!) { ${name}(input: $input) {
        posts { id content { title } typeSpecificProps } cursor { page lastId hasMore } } }`,
      { input },
    )
  // Gives the titles in the order of the list. A refusal has no posts, so it is returned as it is,
  // and the table can look for words in it.
  async function titles(userId: number, name: string, filterString: string, more?: object) {
    const answer = await list(userId, name, { filterString, ...more })
    return answer.posts?.map((post: { content: { title: string } }) => post.content.title) ?? answer
  }
  return { tenant, ask, list, titles }
}

const [mine, team, created, ofMember, ofRoom] = [
  'getTasksAssignedToMe',
  'getMyTeamTasks',
  'getTasksCreatedByMe',
  'getTasksAssignedToUser',
  'getRoomTaskDashboard',
] as const

/** A text is part of why the list is refused. */
test.each<[userId: number, name: string, filters: string, expected: string | string[], more?: object]>([
  [BEN, mine, 'completeness=incomplete&sort=due_date_asc', ['Hull', 'a&amp;b=c+d']],
  [BEN, mine, 'completeness=completed&sort=due_date_desc', ['Oath', 'Sails']],
  [BEN, mine, 'sort=due_date_desc', ['Oath', 'Hull', 'Sails', 'a&amp;b=c+d']],
  [BEN, mine, 'sort=creation_date_desc', ['Oath', 'Sails', 'a&amp;b=c+d', 'Hull']],
  [BEN, mine, 'priority=High&sort=due_date_asc', ['Hull']],
  [BEN, mine, 'sort=due_date_asc&q=a%26b%3Dc%2Bd', ['a&amp;b=c+d']],
  [BEN, mine, 'only_my_team=1', 'only_my_team'],
  [BEN, mine, 'priority=high', 'high'],
  [CHIARA, team, 'sort=due_date_asc&only_my_team=1', ['Hull', 'Oath']],
  [CHIARA, team, 'sort=due_date_asc', ['Ropes', 'Hull', 'Oath']],
  [CHIARA, team, 'completeness=completed&only_my_team=1', ['Oath']],
  [BEN, team, 'sort=due_date_asc', []],
  [CHIARA, created, 'sort=due_date_asc&only_my_team=1', ['Hull', 'Oath']],
  [CHIARA, created, 'completeness=incomplete', ['Hull', 'Oath', 'a&amp;b=c+d', 'Nobody’s']],
  [BEN, created, 'only_my_team=1', ['Ropes']],
  [EVA, ofMember, 'completeness=all&sort=due_date_asc&offset=0&debug=1', ['Ropes', 'Oath'], { userId: FARID }],
  [ADA, ofMember, 'completeness=incomplete', ['Hull', 'a&amp;b=c+d'], { userId: BEN }],
  [BEN, ofMember, '', 'managers', { userId: EVA }],
  [ADA, ofRoom, `assigned_to=${BEN}&done=not+started%7C%7Cin+progress`, ['Hull', 'a&amp;b=c+d'], { roomId: 1 }],
  [ADA, ofRoom, 'done=completed&adv_custom_sort=due_date%3Adesc', ['Sails'], { roomId: 1 }],
  [ADA, ofRoom, 'folder_id_i=7', 'folder_id_i', { roomId: 1 }],
])('for %i %s with "%s" are %j', async (userId, name, filterString, expected, more) => {
  // Filters travel as a query string, so values are escaped in it: a%26b%3Dc%2Bd searches for
  // a&b=c+d and has to find the title that is stored with &amp;.
  const found = await openTenant().titles(userId, name, filterString, more)
  // Arrays are compared with their order. Tasks without a due date come last in both directions:
  // for Ben, descending gives 400, 300, 100 and then the one without.
  expect(found).toEqual(typeof expected === 'string' ? expect.stringContaining(expected) : expected)
})

test('a manager reads how far each of the team is, found by their profiles, and has it mailed', async () => {
  const { tenant, ask } = openTenant()
  const fixed = 'type_of_member=both&completeness=all&sort=due_date_asc&debug=1'
  const find = (filters: string, userId = CHIARA) =>
    ask(userId, `{ getMyTeamUsers(input: { filterString: "${fixed}${filters}" }) { users { id typeSpecificProps } } }`)
  // Eva is assigned to Hull, which is in progress, and has completed her part of Oath: one of two.
  const eva = { id: EVA, typeSpecificProps: { listItemType: 'user', task: { total: 2, completed: 1 } } }
  // An empty last_name narrows nothing, and the second argument of expect names the filter that
  // failed.
  for (const found of ['', '&first_name=ev&last_name=', '&job_title=steward&q=brandt'])
    expect(await find(found), found).toEqual({ users: [eva] })
  // what the reader may not see isn't found either
  tenant.data.members[FARID - 1]!.customFormFields.personnel_number = { name: 'personnel_number', value: 'N-1' }
  // Farid reports to Eva, so her team would hold him without this filter.
  expect(await find('&personnel_number=N-1', EVA)).toEqual({ users: [] })
  expect(await find('&first_name=Ada')).toEqual({ users: [] })
  // A filter by an unknown field is refused by its name instead of being passed over.
  expect(await find('&shoe_size=40')).toContain('shoe_size')

  const order = '{ getMyTeamXLS(email: "chiara@harbour.example") }'
  expect(await ask(CHIARA, order)).toBe(true)
  expect(await ask(BEN, order)).toMatch(/^Nobody/)
  // The array must match in length too, so Ben's refused order has left no mail.
  expect(tenant.data.outbox).toMatchObject([{ kind: 'report', to: 'chiara@harbour.example' }])
})

test('a task has one state and one count wherever it is read, and home counts what is open', async () => {
  const { ask, list } = openTenant()
  const home = () =>
    ask(BEN, '{ getPostList(input: { type: "home" }) { homefeedHighlights postList { id typeSpecificProps } } }')
  // Throws if the post is not in the list, which fails the test as well.
  const propsOf = (posts: Answer[], postId: number) => posts.find(({ id }) => id === postId).typeSpecificProps
  const complete = 'mutation ($input: UpdatePostInput!) { publishPost(input: $input) { id } }'
  const { postList, homefeedHighlights } = await home()
  // Open for Ben are Hull and the task with the ampersand. Sails is completed, and so is his own
  // part of Oath.
  expect(homefeedHighlights.tasks).toMatchObject({ value: 2, href: '/tasks' })
  for (const { id, typeSpecificProps } of (await list(BEN, mine, {})).posts)
    expect(postList).toContainEqual({ id, typeSpecificProps })
  // Oath is for all five of the room, and two of its three answers say Completed.
  expect(propsOf(postList, 5).progress).toEqual({ assigned: 5, completed: 2 })

  await ask(BEN, complete, { input: { postId: 1, content: { form: { done: { value: 'Completed' } } } } })
  const after = await home()
  expect(after.homefeedHighlights.tasks.value).toBe(1)
  // A work order has one state, so when Ben completes it, it counts as completed for Eva too: 2 of
  // 2.
  expect(propsOf(after.postList, 1)).toMatchObject({ status: 'Completed', progress: { assigned: 2, completed: 2 } })
})

test('who has completed a task meanwhile misses none on the next page', async () => {
  const many = Array.from({ length: 35 }, (_, place) => ({
    title: `${place}`,
    form: { done: 'Not started', assigned_to: to(BEN) },
  }))
  const { tenant, list } = openTenant(many)
  const filterString = 'completeness=incomplete'
  const first = await list(BEN, mine, { filterString })
  // Changed in the data between the two pages, so 33 open tasks are left. Skipping 30 of those
  // would show only 3 and lose two.
  tenant.data.posts[0]!.content.form.done!.value = 'Completed'
  tenant.data.posts[29]!.content.form.done!.value = 'Completed'
  const { page, lastId, hasMore } = first.cursor
  const next = await list(BEN, mine, { filterString, cursor: { page, lastId } })
  // The second page must hold the 5 that the first left out of 35.
  expect([hasMore, next.posts.length, next.cursor.hasMore]).toEqual([true, 5, false])
})
