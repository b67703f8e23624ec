/*
 * Puts the chart's code behind a dynamic import and meanwhile shows a loader in a box of
 * `CHART_HEIGHT`, from which `PieChart` derives its own height.
 */
import { lazyPart } from 'kits/loaders/lazyPart'
import { Loader } from 'kits/loaders/loaderIndex'
import { styled } from 'kits/settings-theme/themeIndex'

export const CHART_HEIGHT = 300

const Place = styled('div')({ position: 'relative', height: CHART_HEIGHT })

export const LazyChartView = lazyPart(
  () => import('./ChartView'),
  <Place>
    <Loader />
  </Place>,
)
