/*
 * Offers the three periods as toggles and hands the chosen key to the context's setter. The keys
 * must match DaysBackType, while the values are label ids.
 */
import { ChoiceToggles } from '~/_components/Toggles/ChoiceToggles'
import { Section } from '../shared/dashboardPagesSharedIndex'
import { useHelpDeskContext } from './Context/HelpDeskContext'

const labels = { overall: 'overall', sevenDays: 'last_seven_days', thirtyDays: 'last_thirty_days' }

/** Chooses the period that the figures are about. */
export const DaysBack = () => (
  <Section hideMarginBottom>
    <ChoiceToggles labels={labels} onChange={useHelpDeskContext().onSetDaysBack} />
  </Section>
)
