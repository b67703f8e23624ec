import type { TenantContext } from '../context.ts'
import { pageOf } from './pageOf.ts'

/** How far learners are with their courses. */
export const trainings = (_: TenantContext) => {
  const none = () => {
    const { entries, cursor } = pageOf([], {})
    return { courses: entries, learners: entries, cursor }
  }
  const noTotals = () => ({ totalCourses: 0, totalLessons: 0, totalLearners: 0, coursesCompleted: 0 })
  return {
    getMyTrainingPaginated: none,
    getMyTrainingProgress: noTotals,
    getAdminTrainingCoursesPaginated: none,
    getAdminTrainingCoursesProgress: noTotals,
    getAdminTrainingLearnersPaginated: none,
    getAdminTrainingLearnersProgress: noTotals,
    getAdminTrainingDirectReportsPaginated: none,
    getAdminTrainingDirectReportsProgress: noTotals,
    getLearnerCourses: () => ({ courses: [] }),
    getRoomTrainingPaginated: none,
    getRoomTrainingProgress: noTotals,
    getTrainingDashboardReport: () => true,
    getTrainingDashboardDirectReportsReport: () => true,
    getTrainingDashboard: () => ({ trainingDashboard: { items: [], progress: {} }, cursor: none().cursor }),
  }
}
