/*
 * Lets the user pick the course that a rule asks for. The rule stores only the course's id as
 * text, so the course is read by that id to show its name, and a new choice is written back
 * through useChangeRule.
 */
import { useMemo } from 'react'
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { useRoom } from '~/graphql/hooks/rooms/query/useRoom'
import { getSearchRoomEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { SearchEntityType } from '~/types/typesIndex'
import { type RuleEditorProps, useChangeRule } from './useChangeRule'

const filters = { roomType: 'Training' }

/** Members who have completed a course. */
export function TrainingUserAttribute({ userAttribute }: RuleEditorProps) {
  // An empty value gives NaN, which counts as no choice below.
  const roomId = Number.parseInt(userAttribute.value, 10)
  const { data: room, loading } = useRoom({ roomId })
  const change = useChangeRule(userAttribute)
  const chosen = useMemo(() => {
    if (!roomId || loading) return undefined
    // Without a room the id itself is the label: "12" shows as 12.
    return [getSearchRoomEntity({ name: `${roomId}`, ...room, id: roomId })]
  }, [roomId, room, loading])
  return (
    <AsyncSearchAutoComplete
      label="Completed course"
      type={SearchEntityType.room}
      typeSpecificFilters={filters}
      value={chosen}
      onStateChange={([course]) => change({ name: 'training', value: `${course?.typeSpecificProps.id ?? ''}` })}
    />
  )
}
