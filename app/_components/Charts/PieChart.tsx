import { isEqual } from 'es-toolkit'
import { useOnChange } from 'kits/react-tools/useOnChange'
import { useMemo, useState } from 'react'
import type { ChartOptions } from './ChartView'
import { CHART_HEIGHT, LazyChartView } from './LazyChartView'

type PieOptions = Extract<ChartOptions, { kind: 'pie' }>

const PieChartOptions = {
  kind: 'pie',
  height: CHART_HEIGHT - 40, // leaves room for the legend
  slotProps: { legend: { direction: 'horizontal', position: { vertical: 'bottom', horizontal: 'center' } } },
} as const

/** Shades of the tenant's colour. Strong and faint ones take turns, so that neighbours differ without colours, too. */
function shadeOf(slice: number, count: number) {
  const place = (slice % 2 ? Math.ceil(count / 2) : 0) + Math.floor(slice / 2)
  return `color-mix(in srgb, currentColor ${100 - (60 * place) / Math.max(1, count - 1)}%, transparent)`
}

interface PieChartProps {
  series: {
    /** Stands before each value. */
    name: string
    data: { name: string; y: number }[]
  }[]
}

/** Shares of a whole, each with its name and value in the legend. A pressed one stays highlighted. */
export function PieChart({ series }: PieChartProps) {
  const slices = useMemo<PieOptions['series']>(
    () =>
      series.map(({ name, data }) => ({
        data: data.map((slice, at) => ({
          id: slice.name,
          color: shadeOf(at, data.length),
          label: (place) => (place === 'legend' ? `${slice.name}: ${slice.y}` : slice.name),
          value: slice.y,
        })),
        valueFormatter: ({ value }: { value: number }) => `${name}: ${value}`,
        highlightScope: { highlight: 'item' }, // faded, the fainter shades of the others would vanish
      })),
    [series],
  )
  const [pointedAt, onHighlightChange] = useState<PieOptions['highlightedItem']>(null)
  const [pressed, setPressed] = useState(pointedAt)
  useOnChange(series, () => setPressed(null))
  const options: PieOptions = {
    ...PieChartOptions,
    series: slices,
    highlightedItem: pointedAt ?? pressed,
    onHighlightChange,
    onItemClick: (_, slice) => setPressed((before) => (isEqual(before, slice) ? null : slice)),
  }
  return <LazyChartView options={options} />
}
