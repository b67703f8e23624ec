import {
  DashboardScreen,
  Section,
  Totals,
} from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { useMyTrainingProgress } from '~/graphql/hooks/dashboards/query/useMyTrainingProgress'
import { Courses } from './Components/Courses'
import { Filters } from './Components/Filters'
import { Progress } from './Components/Progress'
import { withMyTrainingContextProvider } from './Context/MyTrainingContext'

const tiles = { courses: 'totalCourses', lessons: 'totalLessons' } as const

/** The member's own courses, and how far they are. */
export const MyTraining = withMyTrainingContextProvider(function MyTraining() {
  const totals = useMyTrainingProgress()
  return (
    <DashboardScreen type="training" labelId="my_training">
      <Section>
        <Totals totals={totals} tiles={tiles}>
          <Progress totals={totals.data} />
        </Totals>
      </Section>
      <Filters />
      <Courses />
    </DashboardScreen>
  )
})
