import { useMemo } from 'react'
import type { ChartViewProps } from './ChartView'
import { CHART_HEIGHT, LazyChartView } from './LazyChartView'

const AreaSplineOptions = {
  kind: 'areaspline',
  height: CHART_HEIGHT,
  hideLegend: true,
  grid: { horizontal: true },
  margin: { left: 0, right: 32, bottom: 0 }, // half of the last date stands beside the curve
  slots: { noDataOverlay: () => null }, // it would be English
} as const

interface AreaSplineProps {
  /** Each has a count for every category. */
  series: { data: number[] }[]
  categories: string[]
}

/** Counts over time, as a filled curve. */
export function AreaSpline({ series, categories }: AreaSplineProps) {
  const chart = useMemo<ChartViewProps>(
    () => ({
      options: {
        ...AreaSplineOptions,
        // The usual 25 px leave a label 16, one less than it has in Firefox, which would then show none.
        xAxis: [
          {
            scaleType: 'point',
            data: categories.map((_, day) => day), // two days may have the same label, as those of two weeks do
            valueFormatter: (day: number) => String(categories[day] ?? ''), // they come as JSON, and may be numbers
            height: 30,
          },
        ],
        // Some room above the highest value, which would seem cut off, and a range where nothing was counted.
        yAxis: [{ tickMinStep: 1, domainLimit: (_, max) => ({ min: 0, max: Math.max(1, 1.05 * Number(max)) }) }],
        series: series.map(({ data }) => ({
          data,
          area: true,
          curve: 'monotoneX', // others fall below zero beside a peak
          showMark: false,
          color: 'currentColor',
        })),
      },
      description: categories
        .map((category, at) => [category, ...series.map(({ data }) => data[at])].join(' '))
        .join(', '),
    }),
    [series, categories],
  )
  return <LazyChartView key={series[0]?.data[0]} {...chart} />
}
