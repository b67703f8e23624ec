/*
 * Draws a room's totals as tiles together with a progress bar. The caller names the fields for
 * both, and `Totals` gets the query's result along with the bar as its child.
 */
import { styled } from 'kits/settings-theme/themeIndex'
import type { ComponentProps } from 'react'
import { ProgressBar } from '~/_components/ProgressBar/ProgressBar'
import { Totals } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { Translate } from '~/_translate/Translate'
import { Section } from './Section'
import { StyledLabel } from './StyledLabel'

const Overall = styled('div')({ marginTop: '2rem' })

/**
 * `Data` is the shape of the totals. The bar's two keys must be fields of it, so a misspelt one
 * doesn't compile.
 */
interface OverallProgressProps<Data extends object>
  extends Pick<ComponentProps<typeof Totals<Data>>, 'totals' | 'tiles'>,
    Pick<ComponentProps<typeof ProgressBar>, 'labelId'> {
  /** Which totals the bar compares. */
  completed: keyof Data
  /**
   * With 10 in this field and 4 in the `completed` one, the bar gets 4 of 10. Until data has come
   * it gets 0 of 0.
   */
  total: keyof Data
}

/** The totals of the whole room, whatever the list below is filtered by. */
export const OverallProgress = <Data extends object>({
  totals,
  tiles,
  completed,
  total,
  labelId,
}: OverallProgressProps<Data>) => (
  <Section>
    <StyledLabel label={<Translate id="stats" />} />
    <Totals totals={totals} tiles={tiles}>
      <Overall>
        <StyledLabel label={<Translate id="overall_progress" />} />
        <ProgressBar
          completed={Number(totals.data?.[completed] ?? 0)}
          total={Number(totals.data?.[total] ?? 0)}
          labelId={labelId}
          padded
        />
      </Overall>
    </Totals>
  </Section>
)
