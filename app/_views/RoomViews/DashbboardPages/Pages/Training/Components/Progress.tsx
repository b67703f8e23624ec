import { ProgressBar } from '~/_components/ProgressBar/ProgressBar'
import { Totals } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { Translate } from '~/_translate/Translate'
import { Section, StyledLabel } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { useRoomTrainingProgress } from '~/graphql/hooks/dashboards/query/useRoomTrainingProgress'
import { useListReloads } from '~/graphql/hooks/posts/useListReloads'
import { useTrainingContext } from '../Context/TrainingContext'

const tiles = { lessonPosts: 'totalLessons', learners: 'totalLearners' } as const

/** The figures of the whole room. */
export function Progress() {
  const { roomId, reloads } = useTrainingContext()
  const totals = useRoomTrainingProgress({ roomId: Number.parseInt(roomId, 10) })
  useListReloads({ reloads }, () => void totals.refetch().catch(() => {})) // it tells of that itself
  return (
    <Section>
      <StyledLabel label={<Translate id="stats" />} />
      <Totals totals={totals} tiles={tiles}>
        <StyledLabel label={<Translate id="overall_progress" />} />
        <ProgressBar
          completed={totals.data?.learnersCompleted ?? 0}
          total={totals.data?.totalLearners ?? 0}
          labelId="complete_learners_desc"
          padded
        />
      </Totals>
    </Section>
  )
}
