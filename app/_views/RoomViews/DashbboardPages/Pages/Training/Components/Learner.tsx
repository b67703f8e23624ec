/*
 * Turns one entry of the training read into a progress row whose footer opens into lessons. An
 * entry without `trainingDashboard` shows 0 of 0.
 */
import { memo } from 'react'
import { Lessons, UserProgressListItem } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { Translate } from '~/_translate/Translate'
import type { useRoomTrainingPaginated } from '~/graphql/hooks/dashboards/query/useRoomTrainingPaginated'

interface LearnerProps {
  /**
   * Derived from what the hook returns, so it follows the query's type.
   */
  learner: NonNullable<ReturnType<typeof useRoomTrainingPaginated>['data']>[number]
}

/** A learner, who opens into the room's lessons. */
export const Learner = memo(function Learner({ learner }: LearnerProps) {
  const { totalLessons, lessonsCompleted, lessons } = learner.trainingDashboard ?? {}
  return (
    <UserProgressListItem
      user={learner}
      progress={{
        total: totalLessons ?? 0,
        completed: lessonsCompleted ?? 0,
        labelId: 'complete_learners_lessons_desc',
      }}
      showFooter
      footer={{
        showLabel: <Translate id="show_lessons" />,
        hideLabel: <Translate id="hide_lessons" />,
        // A function, which leaves it to the row when to build the lessons. Undefined `lessons`
        // spread to no props.
        children: () => <Lessons {...lessons} />,
      }}
    />
  )
})
