/*
 * Shows the member's overall progress as a bar beneath a heading. Totals that are absent count as
 * 0 of 0, so MyTraining renders this inside Totals rather than on its own.
 */
import { styled, T4 } from 'kits/settings-theme/themeIndex'
import { ProgressBar } from '~/_components/ProgressBar/ProgressBar'
import { Translate } from '~/_translate/Translate'
import type { useMyTrainingProgress } from '~/graphql/hooks/dashboards/query/useMyTrainingProgress'

const Block = styled('div')({ paddingTop: '1.5rem' })

interface ProgressProps {
  /**
   * Taken from the hook's return type, so a change to the query's shape shows up here at compile
   * time.
   */
  totals: ReturnType<typeof useMyTrainingProgress>['data']
}

/** How many of the member's courses are complete. */
export const Progress = ({ totals }: ProgressProps) => (
  <Block>
    <T4 as="h2">
      <Translate id="overall_progress" />
    </T4>
    <ProgressBar
      completed={totals?.coursesCompleted ?? 0}
      total={totals?.totalCourses ?? 0}
      labelId="complete_courses_desc"
      padded
    />
  </Block>
)
