import { Translate } from '~/_translate/Translate'
import type { TicketCount } from '~/graphql/hooks/dashboards/query/useHelpDeskDashboard'
import { CountBlock } from './CountBlock'

/** Nothing where there is nothing to count. */
export const Counts = ({ labelId, counts }: { labelId: string; counts: TicketCount[] }) =>
  !!counts.length && <CountBlock label={<Translate id={labelId} />} counts={counts} />
