/*
 * Lays out the rows that dashboards of tasks and trainings consist of: tasks, progress of members,
 * courses and their lessons. The data are constants made at module level, with due dates counted
 * from the moment the module is loaded. They cover odd cases beside plain ones, such as missing
 * values, long names and a course without a picture. The only state is the search text, which is
 * printed and filters nothing here.
 */
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { ModalTypes } from '~/_components/Modals/useModal'
import {
  CourseProgressListItem,
  InputWithProfileFilter,
  Lessons,
  TaskListItem,
  UserProgressListItem,
} from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { Section } from '../Section'

/**
 * Columns are at least 22rem wide, or as wide as the container if that is less, so a narrow screen
 * gets one column without overflow.
 */
const Columns = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'repeat(auto-fill, minmax(min(22rem, 100%), 1fr))',
  gap: '1rem',
  alignItems: 'start',
})

const day = 86_400
/**
 * Whole seconds, as `Date.now()` counts milliseconds. It is taken once, so the dates below don't
 * move between renders.
 */
const now = Math.floor(Date.now() / 1000)
/**
 * `as const` keeps each `__typename` a literal; as a plain string it would not fit a type that
 * expects exactly `Room` or `Folder`.
 */
const place = {
  room: { __typename: 'Room', id: 1, name: 'Harbour office' },
  folder: { __typename: 'Folder', id: 1, name: 'Tasks' },
} as const
/**
 * Room and folder are spread into the task itself, while title and form go under `content`, which
 * repeats the id of the task.
 */
const task = (id: number, title: string, form: object, typeSpecificProps: object = {}) => ({
  id,
  ...place,
  content: { __typename: 'PostContent' as const, id, title, form },
  typeSpecificProps,
})
/**
 * The first task is due in nine days (now + 777,600 seconds); the second was due three days ago
 * and is still incomplete, so it is overdue. The third has a `done` entry without a value and no
 * due date. The fourth is assigned to three empty entries and has its own count, 5 of 12.
 */
const tasks = [
  task(1, 'Check the lifts &amp; the ramp', {
    done: { value: 'Incomplete' },
    due_date: { value: now + 9 * day },
    priority: { value: 'High' },
    assigned_to: { value: [{ alias: 'ben' }] },
  }),
  task(2, 'Order new ropes for all moorings between the old lighthouse and the ferry terminal', {
    done: { value: 'Incomplete' },
    due_date: { value: now - 3 * day },
    priority: { value: 'very_high' },
    assigned_to: { value: [{ group_name: 'Crew of the night ferry to the outer islands' }] },
  }),
  task(3, 'Nothing but a title', { done: {} }),
  task(4, 'Read the new rules', { assigned_to: { value: [{}, {}, {}] } }, { progress: { assigned: 12, completed: 5 } }),
]

const lessons = [
  'Ropes and knots',
  'On the bridge',
  'What to do in fog, at night, and in the narrow waters of the port',
]
/**
 * The figures agree with the lessons by hand: three names above, of which the first two are marked
 * as completed further down. Change them together.
 */
const course = {
  id: 1,
  name: 'Safety on deck',
  svgIcon: { name: 'faLifeRing', backgroundColor: '#1F7A6C', color: '#ffffff' },
  figures: { total: 3, completed: 2 },
}
/**
 * The two keys are dotted paths into the course: `figures.total` leads to 3 and
 * `figures.completed` to 2. Renaming `figures` in the course means changing both strings, which
 * the type checker does not connect.
 */
const courseProps = { labelId: 'complete_lessons_desc', totalKey: 'figures.total', completedKey: 'figures.completed' }
/**
 * A long name with a hyphen, to show how a row copes with little room.
 */
const member = { id: 3, displayName: 'Dina Maria Benedetti-Hohenstein' }

/** What the dashboards of tasks and trainings are made of. */
export function ProgressRowsSection() {
  const [search, setSearch] = useState('')
  // `Lessons` gets an array spread into props, so each lesson arrives under its index as the prop
  // name: 0, 1 and 2. The index is also its id, and `id < 2` completes the first two. The member
  // Ben has progress with a label but neither total nor count, and the last course is a copy whose
  // icon is overridden with undefined.
  return (
    <Section title="Tasks and trainings" isWide>
      <Columns>
        <div>
          {tasks.map((each) => (
            <TaskListItem key={each.id} {...each} />
          ))}
        </div>
        <div>
          <InputWithProfileFilter
            onChange={setSearch}
            selectedFieldsCount={2}
            modalType={ModalTypes.taskUserFilter}
            inputPlaceholderId="find_learners_in_this_list"
          />
          <T6 role="status">{search}</T6>
          <UserProgressListItem user={member} progress={{ total: 8, completed: 3, labelId: 'complete_courses_desc' }} />
          <UserProgressListItem
            user={{ id: 2, displayName: 'Ben' }}
            progress={{ labelId: 'complete_courses_desc' }}
            showFooter
            footer={{
              showLabel: 'Show courses',
              hideLabel: 'Hide courses',
              children: <CourseProgressListItem course={course} {...courseProps} clickable={false} border />,
            }}
          />
        </div>
        <div>
          <CourseProgressListItem course={course} {...courseProps} />
          <CourseProgressListItem
            course={{ ...course, svgIcon: undefined, name: 'A course without a picture' }}
            {...courseProps}
            clickable={false}
            border
            showFooter
            footer={{
              opened: true,
              showLabel: 'Show lessons',
              hideLabel: 'Hide lessons',
              children: <Lessons {...lessons.map((name, id) => ({ id, name, completed: id < 2 }))} />,
            }}
          />
        </div>
      </Columns>
    </Section>
  )
}
