/*
 * Draws one viewed post as a row with a small cover. A count that is left out reads as 0 views.
 */
import { Cover } from '~/_components/ListItems/Base/Cover'
import { Translate } from '~/_translate/Translate'
import type { ViewedItem } from '~/graphql/hooks/dashboards/query/useAnalyticsDashboard'
import { ViewedRow } from './ViewedRow'

export const Post = ({ name, views = 0, href }: ViewedItem) => (
  <ViewedRow
    icon={<Cover type="post" size={32} />}
    name={name}
    views={<Translate id="views_smart" extraProps={{ smart_count: views }} />}
    href={href}
  />
)
