import {
  DashboardScreen,
  Section,
  Totals,
} from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { useMyTrainingProgress } from '~/graphql/hooks/dashboards/query/useMyTrainingProgress'
import { useListReloads } from '~/graphql/hooks/posts/useListReloads'
import { Courses } from './Components/Courses'
import { Filters } from './Components/Filters'
import { Progress } from './Components/Progress'
import { useMyTrainingContext, withMyTrainingContextProvider } from './Context/MyTrainingContext'

const tiles = { courses: 'totalCourses', lessons: 'totalLessons' } as const

/** The member's own courses, and how far they are. */
export const MyTraining = withMyTrainingContextProvider(function MyTraining() {
  const { statusType, searchValue } = useMyTrainingContext()
  const totals = useMyTrainingProgress()
  // The list is read whenever it is filtered, and knows then of lessons that were taken elsewhere.
  useListReloads({ reloads: JSON.stringify([statusType, searchValue]) }, () => totals.refetch())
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
