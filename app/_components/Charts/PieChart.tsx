import { useMemo } from 'react'
import type { ChartOptions } from './ChartView'
import { CHART_HEIGHT, LazyChartView } from './LazyChartView'

const PieChartOptions = {
  kind: 'pie',
  height: CHART_HEIGHT - 40, // leaves room for the legend
  slotProps: { legend: { direction: 'horizontal', position: { vertical: 'bottom', horizontal: 'center' } } },
} as const

interface PieChartProps {
  series: {
    /** Stands before each value. */
    name: string
    data: { name: string; y: number }[]
  }[]
}

/** Shares of a whole, each with its name and value in the legend. */
export function PieChart({ series }: PieChartProps) {
  const options = useMemo<ChartOptions>(
    () => ({
      ...PieChartOptions,
      series: series.map(({ name, data }) => ({
        data: data.map((slice) => ({
          id: slice.name,
          label: (place) => (place === 'legend' ? `${slice.name}: ${slice.y}` : slice.name),
          value: slice.y,
        })),
        valueFormatter: ({ value }: { value: number }) => `${name}: ${value}`,
        highlightScope: { highlight: 'item', fade: 'global' },
      })),
    }),
    [series],
  )
  return <LazyChartView options={options} />
}
