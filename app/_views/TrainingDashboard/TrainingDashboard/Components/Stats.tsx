/*
 * Shows the totals above each view of the dashboard. Each component runs its own query as it
 * renders, so mounting one is what asks for its figures.
 */
import { Totals } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { useAdminTrainingCoursesProgress } from '~/graphql/hooks/dashboards/query/useAdminTrainingCoursesProgress'
import { useAdminTrainingDirectReportsProgress } from '~/graphql/hooks/dashboards/query/useAdminTrainingDirectReportsProgress'
import { useAdminTrainingLearnersProgress } from '~/graphql/hooks/dashboards/query/useAdminTrainingLearnersProgress'

/**
 * Shared by the three, so each query has to deliver figures that fit these names.
 */
const tiles = { trainingRooms: 'totalCourses', lessonPosts: 'totalLessons', learners: 'totalLearners' } as const

export const CoursesStats = () => <Totals totals={useAdminTrainingCoursesProgress()} tiles={tiles} />
export const LearnersStats = () => <Totals totals={useAdminTrainingLearnersProgress()} tiles={tiles} />
export const DirectReportsStats = () => <Totals totals={useAdminTrainingDirectReportsProgress()} tiles={tiles} />
