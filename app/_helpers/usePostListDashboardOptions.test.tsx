/*
 * Renders the hook with nothing but form types and checks which pages a room opens with and which
 * options it offers.
 */
import { renderHook } from '@testing-library/react'
import { expect, test } from 'vitest'
import { usePostListDashboardOptions } from './usePostListDashboardOptions'

const optionsOf = (...types: string[]) => {
  const forms = types.map((type) => ({ type }))
  return renderHook(() => usePostListDashboardOptions({ forms })).result.current
}

// Duplicates count as one type, so two training forms still open the training page. Two different
// types, even event and event_vo with their shared targets, fall back to room and details, as does
// a room without forms.
test.each([
  [['training', 'training'], 'room', 'training'],
  [['helpdesk'], 'allOpen', 'helpDesk'],
  [['event_vo'], 'upcomingEvents', 'events'],
  [['policy'], 'room', 'policy'],
  [['targeted'], 'targeted', 'details'],
  [['event', 'event_vo'], 'room', 'details'],
  [[], 'room', 'details'],
])('forms of the types %j open with %s and %s', (types, defaultPostList, defaultDashboard) => {
  expect(optionsOf(...types)).toMatchObject({ defaultPostList, defaultDashboard, defaultMobileView: 'postList' })
})

test('each form type in use adds its options in the order of the forms', () => {
  // The repeated event_vo adds nothing, but event and event_vo are two types with the same
  // targets, so upcomingEvents and events each appear twice.
  const { postListOptions, dashboardOptions } = optionsOf('training', 'event_vo', 'helpdesk', 'event', 'event_vo')
  expect(postListOptions.map(({ value }) => value)).toEqual(['room', 'upcomingEvents', 'upcomingEvents'])
  expect(dashboardOptions.map(({ label, value }) => [label.props.id, value])).toEqual([
    ['details_select', 'details'],
    ['analytics_select', 'analytics'],
    ['training_dashboard', 'training'],
    ['events_select', 'events'],
    ['events_select', 'events'],
  ])
})
