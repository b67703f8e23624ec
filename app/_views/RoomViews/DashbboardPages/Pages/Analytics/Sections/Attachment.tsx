/*
 * Draws one viewed attachment as a row without an icon. A count that is left out reads as 0 views.
 */
import { Translate } from '~/_translate/Translate'
import type { ViewedItem } from '~/graphql/hooks/dashboards/query/useAnalyticsDashboard'
import { ViewedRow } from './ViewedRow'

export const Attachment = ({ name, views = 0, href }: ViewedItem) => (
  <ViewedRow name={name} views={<Translate id="views_smart" extraProps={{ smart_count: views }} />} href={href} />
)
