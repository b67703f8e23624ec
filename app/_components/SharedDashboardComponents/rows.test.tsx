import { screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { useMessageBus } from 'kits/message-bus/MessageBus'
import { Route, Switch } from 'kits/router/Switch'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { ModalTypes } from '~/_components/Modals/useModal'
import {
  CourseProgressListItem,
  InputWithProfileFilter,
  Lessons,
  TaskListItem,
  UserProgressListItem,
} from './sharedDashboardComponentsIndex'

const HOUR = 3600
/**
 * In seconds, as due dates are.
 */
const now = Date.now() / 1000
const progress = (completed: number) => ({ progress: { assigned: 3, completed } })

// Patterns that end in `$` also prove that nothing follows. With `progress(2)` a past day is
// overdue, as 2 of 3 is still open; with `progress(3)` or a status of "Completed" the plain date
// comes right after the state. A due date of `now` has gone by when the row is drawn, yet is not
// overdue, as the day counts. The ten characters are those of MM/DD/YYYY.
test.each<[what: string, form: object, typeSpecificProps: object | undefined, shown: RegExp]>([
  ['a status', { done: { value: 'Begun' } }, progress(1), /^Tom & Co Begun$/],
  ['everybody’s progress', {}, progress(1), /1 of 3 completed$/],
  ['no progress', {}, undefined, /0 of 0 completed$/],
  ['one assignee', { assigned_to: { value: [{ alias: 'ben' }] } }, undefined, / ben$/],
  ['a group', { assigned_to: { value: [{ group_name: 'Crew' }] } }, undefined, / Crew$/],
  ['several assignees', { assigned_to: { value: [{}, {}, {}] } }, undefined, / 3$/],
  ['a priority', { priority: { value: 'very_high' } }, undefined, / Very High$/],
  ['a day that has passed', { due_date: { value: now - 48 * HOUR } }, progress(2), / Overdue ?[\d/]{10}$/],
  ['one that no longer matters', { due_date: { value: now - 48 * HOUR } }, progress(3), /completed [\d/]{10}$/],
  [
    'one that was done in time',
    { due_date: { value: now - 48 * HOUR }, done: { value: 'Completed' } },
    undefined,
    / Completed [\d/]{10}$/,
  ],
  ['today', { due_date: { value: now } }, progress(2), /completed [\d/]{10}$/],
])('a task shows %s', (_, form, typeSpecificProps, shown) => {
  // The title is encoded, so the names above match only if the row decodes it.
  const content = { __typename: 'PostContent' as const, id: 1, title: 'Tom &amp; Co', form }
  renderWithTenant(<TaskListItem id={1} content={content} room={null} folder={null} {...{ typeSpecificProps }} />)
  expect(screen.getByRole('button', { name: shown })).toBeTruthy()
})

/** What the drawer was asked for. */
const opened = vi.fn()
/**
 * Records the message while rendering, so one message may be recorded more than once; the test
 * therefore reads the last call.
 */
function Drawer() {
  const { message } = useMessageBus()
  if (message) opened(message.params)
  return null
}

test.each([
  ['/rooms/7', /\/rooms\/7$/],
  ['/tasks', undefined],
])('a message from a member’s row at %s refers to the room, if there is one', async (start, reference) => {
  renderWithTenant(
    <>
      <Switch>
        <Route path={['/rooms/:roomId', '/tasks']}>
          <UserProgressListItem user={{ id: 2, displayName: 'Ben' }} progress={{}} />
        </Route>
      </Switch>
      <Drawer />
    </>,
    { start },
  )
  await userEvent.click(screen.getByRole('button', { name: /Ben/ }))
  const { privatePostRecipients, content } = opened.mock.lastCall![0].drawerProps.preFilledPost
  expect(privatePostRecipients).toMatchObject([{ id: 2 }])
  // For `/tasks` the `&&` yields undefined, so there the body must have no value at all.
  expect(content.form?.body.value).toEqual(reference && expect.stringMatching(reference))
})

test('a course leads to its room, and its footer to its lessons', async () => {
  // Only the tenth lesson, with the id 9, is completed.
  const lessons = Array.from({ length: 10 }, (_, id) => ({ id, name: 'Knots &amp; bends', completed: id === 9 }))
  const { history } = renderWithTenant(
    <CourseProgressListItem
      course={{ id: 12, name: 'Safety' }}
      labelId="complete_lessons_desc"
      totalKey="figures.total"
      completedKey="figures.completed"
      showFooter
      footer={{ showLabel: 'More', hideLabel: 'Less', children: <Lessons {...lessons} /> }}
    />,
  )
  await userEvent.click(screen.getByRole('button', { name: 'More Safety' }))
  expect(screen.getByText('01 - Knots & bends')).toBeTruthy()
  // `getByRole` throws if it finds several, so this also proves that no other lesson has the mark.
  expect(screen.getByRole('img', { name: 'Completed' }).parentElement!.textContent).toBe('10 - Knots & bends')
  // Opening the footer must not follow the row's link; the click on the name below does.
  expect(history.location.pathname).toBe('/')
  await userEvent.click(screen.getByText('Safety'))
  expect(history.location.pathname).toBe('/rooms/12')
})

test('the keyword box waits until typing has paused, and offers its dialog where there is one', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  // user-event waits between keys, and would hang on the faked clock unless it could advance it.
  const user = userEvent.setup({ advanceTimers: vi.advanceTimersByTime })
  const onChange = vi.fn()
  const box = (hideProfileFilter: boolean) => (
    <InputWithProfileFilter
      {...{ onChange, hideProfileFilter }}
      selectedFieldsCount={2}
      modalType={ModalTypes.trainingDashboardLearners}
    />
  )
  const { rerender } = renderWithTenant(box(false))
  expect(screen.getByRole('button').parentElement!.textContent).toBe('2')
  await user.type(screen.getByRole('textbox'), 'ab')
  vi.advanceTimersByTime(500)
  await user.keyboard('c')
  // By now 1200 ms have passed since "ab" but only 700 since "c", so the silence shows that each
  // key starts the wait anew. Another 100 ms complete it, with a single call for the whole text.
  vi.advanceTimersByTime(700)
  expect(onChange).not.toHaveBeenCalled()
  vi.advanceTimersByTime(100)
  expect(onChange.mock.calls).toEqual([['abc']])

  rerender(box(true))
  expect(screen.queryByText('2')).toBeNull()
  vi.useRealTimers()
})
