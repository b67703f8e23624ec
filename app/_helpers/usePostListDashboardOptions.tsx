/*
 * Turns the types of a room's forms into the options of three selects and the values they start
 * with. The types are made unique in the order of the forms, then looked up in pairs of tables,
 * one for the value and one for the phrase id of the label. The fixed options come first. The
 * result is memoised on the identity of `forms`, so a caller that passes a new array at each
 * render has it computed anew.
 */
import { ownValue } from 'kits/react-tools/ownValue'
import { useMemo } from 'react'
import { Translate } from '~/_translate/Translate'

type Names = Partial<Record<string, string>>

/**
 * A type needs an entry under the same key here and in the label table: optionsFor drops one that
 * has only a value or only a label.
 */
const postListValueTypeMap: Names = {
  targeted: 'targeted',
  event: 'upcomingEvents',
  event_vo: 'upcomingEvents',
  task: 'openTasksMine',
  help_desk: 'allOpen',
}
const postListValueLabelMap: Names = {
  targeted: 'targeted_select',
  event: 'upcoming_events_select',
  event_vo: 'upcoming_events_select',
  task: 'open_tasks_mine_select',
  help_desk: 'all_open_select',
}
const dashboardValueTypeMap: Names = {
  event: 'events',
  event_vo: 'events',
  task: 'tasks',
  help_desk: 'helpDesk',
  policy: 'policy',
  training: 'training',
}
const dashboardValueLabelMap: Names = {
  event: 'events_select',
  event_vo: 'events_select',
  task: 'tasks_select',
  help_desk: 'help_desk_select',
  policy: 'policy_select',
  training: 'training_dashboard',
}

const option = (id: string, value: string) => ({ label: <Translate id={id} />, value })

const optionsFor = (types: string[], values: Names, labels: Names) =>
  types.flatMap((type) => {
    const [value, label] = [ownValue(values, type), ownValue(labels, type)]
    return value && label ? [option(label, value)] : []
  })

/** A room with one kind of form opens with that kind's pages. */
const defaultsFor = (types: string[]) => {
  // Only a single type picks pages of its own: task gives openTasksMine and tasks, while policy
  // has no post list entry and gives room and policy.
  const [first = ''] = types
  const type = types.length !== 1 ? '' : first === 'helpdesk' ? 'help_desk' : first
  return {
    defaultPostList: ownValue(postListValueTypeMap, type) ?? 'room',
    defaultDashboard: ownValue(dashboardValueTypeMap, type) ?? 'details',
    defaultMobileView: 'postList',
  }
}

/** What a room may show as its post list, as its dashboard page and first on a phone, by the forms it uses. */
export const usePostListDashboardOptions = ({ forms }: { forms: readonly { type: string }[] }) =>
  useMemo(() => {
    const types = [...new Set(forms.map(({ type }) => type))]
    return {
      postListOptions: [
        option('room_select', 'room'),
        ...optionsFor(types, postListValueTypeMap, postListValueLabelMap),
      ],
      dashboardOptions: [
        option('details_select', 'details'),
        option('analytics_select', 'analytics'),
        ...optionsFor(types, dashboardValueTypeMap, dashboardValueLabelMap),
      ],
      mobileViewOptions: [option('post_list', 'postList'), option('dashboard_page', 'dashboardPage')],
      ...defaultsFor(types),
    }
  }, [forms])
