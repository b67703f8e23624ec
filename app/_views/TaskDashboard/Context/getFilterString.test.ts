import { expect, test } from 'vitest'
import { getFilterString } from './getFilterString'
import { DEFAULT_INITIAL_STATE, type TaskDashboardState } from './taskDashboardState'

const members = 'type_of_member=both&completeness=all&sort=due_date_asc&debug=1'

test.each<[state: Partial<TaskDashboardState>, filterString: string]>([
  [{}, 'completeness=incomplete&sort=due_date_asc'],
  [{ taskToggleType: 'myTeamByTask' }, 'completeness=incomplete&sort=due_date_asc&only_my_team=1'],
  [
    {
      taskToggleType: 'createdByMe',
      status: 'all',
      priority: 'High',
      sort: 'recentDesc',
      onlyMyTeam: false,
      searchValue: 'budget review',
    },
    'priority=High&sort=creation_date_desc&q=budget+review',
  ],
  [{ status: 'all', searchValues: { first_name: 'Ann' }, searchValue: 'a&b=c+d' }, 'sort=due_date_asc&q=a%26b%3Dc%2Bd'],
  [{ taskToggleType: 'myTeamByMember', status: 'completed', priority: 'Low', sort: 'recentAsc' }, members],
  [
    {
      taskToggleType: 'myTeamByMember',
      searchValues: { last_name: 'Lee', first_name: '', debug: 'x' },
      searchValue: 'x',
    },
    `${members}&last_name=Lee&first_name=&debug=x&q=x`,
  ],
])('of %j the server gets %s', (state, filterString) => {
  expect(getFilterString({ ...DEFAULT_INITIAL_STATE, ...state })).toBe(filterString)
})
