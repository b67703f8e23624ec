import { range } from 'es-toolkit'
import { useMemo } from 'react'
import type { ChartViewProps } from './ChartView'
import { CHART_HEIGHT, LazyChartView } from './LazyChartView'

const AreaSplineOptions = {
  kind: 'areaspline',
  height: CHART_HEIGHT,
  hideLegend: true,
  grid: { horizontal: true },
  slots: { noDataOverlay: () => null }, // it would be English
} as const

interface AreaSplineProps {
  /** Each has a count for every category. */
  series: { data: number[] }[]
  categories: string[]
}

/** Round counts from 0 to above the highest one: a curve that ends at the uppermost line would seem cut off. */
function linesFor(highest: number) {
  const least = Math.max(1, highest) / 5
  const power = 10 ** Math.floor(Math.log10(least))
  const step = Math.max(1, power * [1, 2, 5, 10].find((each) => each * power >= least)!)
  return range(Math.floor(highest / step) + 2).map((place) => place * step)
}

/** Counts over time, as a filled curve. */
export function AreaSpline({ series, categories }: AreaSplineProps) {
  const chart = useMemo<ChartViewProps>(() => {
    const lastDate = String(categories.at(-1) ?? '')
    const lines = linesFor(Math.max(0, ...series.flatMap(({ data }) => data)))
    return {
      options: {
        ...AreaSplineOptions,
        margin: { top: 8, left: 8, right: 4 + 3 * lastDate.length, bottom: 0 }, // half of it stands beside the curve
        // The usual 25 px leave a label 16, one less than it has in Firefox, which would then show none.
        xAxis: [
          {
            scaleType: 'point',
            data: categories.map((_, day) => day), // two days may have the same label, as those of two weeks do
            valueFormatter: (day: number) => String(categories[day] ?? ''), // they come as JSON, and may be numbers
            height: 30,
          },
        ],
        yAxis: [{ min: 0, max: lines.at(-1), tickInterval: lines, tickMinStep: 1, width: 'auto' }],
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
    }
  }, [series, categories])
  return <LazyChartView key={series[0]?.data[0]} {...chart} />
}
