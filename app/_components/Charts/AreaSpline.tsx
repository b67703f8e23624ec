import { useTheme } from 'kits/settings-theme/themeIndex'
import { useMemo } from 'react'
import type { ChartOptions } from './ChartView'
import { CHART_HEIGHT, LazyChartView } from './LazyChartView'

const AreaSplineOptions = {
  kind: 'areaspline',
  height: CHART_HEIGHT,
  hideLegend: true,
  grid: { horizontal: true },
  margin: { left: 0, right: 16 },
} as const

interface AreaSplineProps {
  /** Each has a value for every category. */
  series: { data: number[] }[]
  categories: string[]
}

/** Values over time, as a filled curve. */
export function AreaSpline({ series, categories }: AreaSplineProps) {
  const { color } = useTheme()
  const options = useMemo<ChartOptions>(
    () => ({
      ...AreaSplineOptions,
      xAxis: [{ scaleType: 'point', data: categories }],
      series: series.map(({ data }) => ({
        data,
        area: true,
        curve: 'monotoneX', // others fall below zero beside a peak
        showMark: false,
        color: color.primary,
      })),
    }),
    [series, categories, color.primary],
  )
  return <LazyChartView key={series[0]?.data[0]} options={options} />
}
