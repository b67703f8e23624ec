/*
 * Feeds random figures to a spline, a pie and a heat map, and draws new ones at the press of a
 * button. The button only raises `round`; the memo depends on that number and builds all three
 * data sets again.
 */
import { Button } from 'kits/buttons/buttonIndex'
import { useMemo, useState } from 'react'
import { AreaSpline } from '~/_components/Charts/AreaSpline'
import { PieChart } from '~/_components/Charts/PieChart'
import { HeatMap } from '~/_components/Map/HeatMap'
import { Section } from '../Section'

const categories = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun']
/**
 * Gives whole numbers from 1 to `limit`, or 0 in the rare case that `Math.random()` is exactly 0:
 * 0.5 with a limit of 60 gives 30.
 */
const draw = (limit: number) => Math.ceil(limit * Math.random())

export function ChartsSection() {
  const [round, setRound] = useState(0)
  // Without the memo, a render for another reason would draw other figures and make the charts
  // jump.
  const { curve, pie, visitors } = useMemo(
    () => ({
      round,
      curve: [{ data: categories.map(() => draw(60)) }],
      pie: [{ name: 'Views', data: ['Desktop', 'Mobile', 'App'].map((name) => ({ name, y: draw(90) })) }],
      visitors: categories.map(() => ({ latitude: 35 + draw(30), longitude: draw(40), deviations: draw(9) })),
    }),
    [round],
  )
  return (
    <Section title="Charts and maps">
      <Button text="Draw other figures" secondary width="fit-content" onClick={() => setRound(round + 1)} />
      <AreaSpline series={curve} categories={categories} />
      <PieChart series={pie} />
      <HeatMap data={visitors} />
    </Section>
  )
}
