/*
 * Shows the parts that dashboards are built from: page headers, overview numbers, and a page with
 * ticket lists beside a list that unfolds. Headers and numbers are made from the values of their
 * type objects, so a type added there turns up here by itself. One button flips the loading state
 * of all the numbers, and a click in the open tickets puts that ticket's name into a status line.
 */
import { Button } from 'kits/buttons/buttonIndex'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import {
  DashboardPageType,
  Header,
  OverviewStat,
  OverviewStatType,
  Section as WideSection,
} from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { Base } from '~/_views/RoomViews/DashbboardPages/Pages/Base'
import {
  NoContent,
  Section as PageSection,
  ShowMoreList,
  StyledFlexContainer,
  StyledLabel,
} from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { AssigneeType, StaticList } from '~/_views/RoomViews/DashbboardPages/Pages/shared/StaticList/staticListIndex'
import { Section } from '../Section'

/**
 * The inner `min(22rem, 100%)` lets a column shrink with a container narrower than 22rem; a plain
 * 22rem minimum would overflow there.
 */
const Columns = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'repeat(auto-fill, minmax(min(22rem, 100%), 1fr))',
  gap: '1rem',
  alignItems: 'start',
})
/**
 * Wraps, so the numbers move to further lines on a narrow screen instead of being squeezed.
 */
const Stats = styled('div')({ display: 'flex', flexWrap: 'wrap', justifyContent: 'space-around', gap: '1rem' })

/**
 * These types are durations and get 90,061 as their count; the other types get their position in
 * the list, so a first one that is not a duration shows 0.
 */
const durations: OverviewStatType[] = [OverviewStatType.averageFirstResponse, OverviewStatType.avergeCloseTime]
/**
 * The position serves as id and sets the count, so "Lifts" has 0, "Heating" 4, the long name 8 and
 * "Light" 12. That covers an empty count and a label long enough to wrap.
 */
const tickets = ['Lifts', 'Heating', 'Doors that don’t close, and those that don’t open', 'Light'].map((name, id) => ({
  id,
  name,
  count: 4 * id,
  href: `#${id}`,
}))
/**
 * The texts double as React keys in the unfolding list, so they must stay distinct.
 */
const entries = Array.from({ length: 12 }, (_, index) => `Entry ${index + 1}`)

export function DashboardsSection() {
  // No request runs and no timer ends it: one click starts loading, the next one stops it.
  const [loading, setLoading] = useState(false)
  // Set from the open list alone; the closed list gets the same tickets but no click handler.
  const [opened, setOpened] = useState('')
  return (
    <Section title="Dashboards" isWide>
      <Columns>
        {Object.values(DashboardPageType).map((type) => (
          <Header key={type} type={type} label={type} fullScreen />
        ))}
      </Columns>
      <Button text="Load the numbers" secondary width="fit-content" onClick={() => setLoading(!loading)} />
      <WideSection>
        <Stats>
          {Object.values(OverviewStatType).map((type, index) => (
            <OverviewStat key={type} type={type} count={durations.includes(type) ? 90_061 : index} loading={loading} />
          ))}
        </Stats>
      </WideSection>
      <Base type="helpdesk" label="A page beside a list" minHeight="0">
        <NoContent language="no_content_help_desk_dashboard" />
        <PageSection>
          <StyledFlexContainer>
            <T6>At one end</T6>
            <T6>At the other</T6>
          </StyledFlexContainer>
          <StyledLabel label="Open tickets" />
          <StaticList options={tickets} type={AssigneeType.open} onClick={({ name }) => setOpened(name)} />
          <T6 role="status">{opened}</T6>
        </PageSection>
        <PageSection>
          <StyledLabel label="Closed tickets" />
          <StaticList options={tickets} type={AssigneeType.closed} />
        </PageSection>
        <PageSection hideMarginBottom>
          <ShowMoreList data={entries}>{({ items }) => items.map((item) => <T6 key={item}>{item}</T6>)}</ShowMoreList>
        </PageSection>
      </Base>
    </Section>
  )
}
