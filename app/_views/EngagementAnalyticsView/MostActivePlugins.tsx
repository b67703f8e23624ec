/*
 * Lists the most active plugins of the shared report as table rows with icon, name and views.
 * Until the report has such a list the table has no rows.
 */
import { IconImageSvgPreview } from 'kits/icons/iconIndex'
import type { AppAnalytics } from '~/graphql/hooks/analytics/query/useAppAnalytics'
import { ActivityRow, ActivityTable } from './ActivityTable'
import { useAppAnalyticsContext } from './AppAnalyticsContext'

const pluginIcon = { name: 'faPuzzlePiece' }

/**
 * Views of 0 are shown as 0; the placeholder stands for a missing count. A plugin without an icon
 * address is given the puzzle piece to fall back on.
 */
const ActivePluginRow = ({ pluginStats }: { pluginStats: NonNullable<AppAnalytics['activePlugins']>[number] }) => (
  <ActivityRow
    icon={
      <IconImageSvgPreview src={pluginStats.plugin?.iconUrl} fallbackSvgIcon={pluginIcon} size={80} border="square" />
    }
    name={pluginStats.plugin?.value}
    counts={{ views: pluginStats.views ?? '_' }}
  />
)

export const MostActivePlugins = () => (
  <ActivityTable labelId="most_active_plugins" titles={['plugin', 'views']}>
    {useAppAnalyticsContext().data?.activePlugins?.map((pluginStats) => (
      <ActivePluginRow key={pluginStats.plugin?.id} pluginStats={pluginStats} />
    ))}
  </ActivityTable>
)
