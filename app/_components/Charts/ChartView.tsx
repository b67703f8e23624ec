import { LineChart, type LineChartProps } from '@mui/x-charts/LineChart'
import { PieChart, type PieChartProps } from '@mui/x-charts/PieChart'
import { readableInk, styled } from 'kits/settings-theme/themeIndex'

const Frame = styled('div')(({ theme }) => ({
  borderRadius: '0.375rem',
  // curves and slices take it over, as do their marks in legend and tooltip
  '&, & .MuiChartsLabelMark-root': { color: readableInk(theme.color.primary, theme) },
  '& .MuiPieChart-arc': { strokeWidth: 2 },
  '& .MuiLineChart-area': { filter: 'none !important' }, // it would be brighter than its edge
  '&:has(:focus-visible)': { outline: `2px solid ${theme.color.neutral[600]}` },
}))

export type ChartOptions = ({ kind: 'areaspline' } & LineChartProps) | ({ kind: 'pie' } & PieChartProps)

export interface ChartViewProps {
  /** What is drawn, as the chart kit takes it. */
  options: ChartOptions
  /** Tells the values to those who can't see them, where no legend does. */
  description?: string
}

function Chart({ options }: ChartViewProps) {
  if (options.kind === 'pie') {
    const { kind, ...chart } = options
    return <PieChart {...chart} />
  }
  const { kind, ...chart } = options
  return <LineChart {...chart} />
}

/** Draws a chart. Its code is large, so charts fetch it when they are first drawn. */
export default function ChartView({ options, description }: ChartViewProps) {
  return (
    <Frame role="group" aria-label={description}>
      <Chart options={options} />
    </Frame>
  )
}
