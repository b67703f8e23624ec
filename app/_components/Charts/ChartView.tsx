import { LineChart, type LineChartProps } from '@mui/x-charts/LineChart'
import { PieChart, type PieChartProps } from '@mui/x-charts/PieChart'

export type ChartOptions = ({ kind: 'areaspline' } & LineChartProps) | ({ kind: 'pie' } & PieChartProps)

interface ChartViewProps {
  /** What is drawn, as the chart kit takes it. */
  options: ChartOptions
}

/** Draws a chart. Its code is large, so charts fetch it when they are first drawn. */
export default function ChartView({ options }: ChartViewProps) {
  if (options.kind === 'pie') {
    const { kind, ...chart } = options
    return <PieChart {...chart} />
  }
  const { kind, ...chart } = options
  return <LineChart {...chart} />
}
