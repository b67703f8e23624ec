/*
 * Shows how many lesson posts and learners the room has, and how many learners have completed
 * theirs. The totals are asked for by room alone.
 */
import { OverallProgress } from '~/_views/RoomViews/DashbboardPages/Pages/shared/OverallProgress'
import { useRoomTrainingProgress } from '~/graphql/hooks/dashboards/query/useRoomTrainingProgress'
import { useListReloads } from '~/graphql/hooks/posts/useListReloads'
import { useTrainingContext } from '../Context/TrainingContext'

const tiles = { lessonPosts: 'totalLessons', learners: 'totalLearners' } as const

export function Progress() {
  // The filters serve only to set off a new read. They go into a string, so that equal filters in
  // a new object count as unchanged.
  const { roomId, reloads, filters } = useTrainingContext()
  const totals = useRoomTrainingProgress({ roomId: Number.parseInt(roomId, 10) })
  // The list is read whenever it is filtered, and knows then who has completed a lesson since.
  useListReloads({ reloads: JSON.stringify([reloads, filters]) }, () => totals.refetch())
  return (
    <OverallProgress
      totals={totals}
      tiles={tiles}
      completed="learnersCompleted"
      total="totalLearners"
      labelId="complete_learners_desc"
    />
  )
}
