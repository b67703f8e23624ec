/*
 * Shows a label above a list of counts, where a click goes to the handler from useOpenTickets. It
 * draws the label even for an empty list, so callers that want nothing in that case must check
 * first, as Counts does.
 */
import { styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { StyledLabel } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { StaticList } from '~/_views/RoomViews/DashbboardPages/Pages/shared/StaticList/staticListIndex'
import type { TicketCount } from '~/graphql/hooks/dashboards/query/useHelpDeskDashboard'
import { useOpenTickets } from './useOpenTickets'

const Block = styled('div')({ marginBottom: '1rem' })

interface CountBlockProps {
  label: ReactNode
  counts: TicketCount[]
}

/** Counts that lead to their tickets. */
export const CountBlock = ({ label, counts }: CountBlockProps) => (
  <Block>
    <StyledLabel label={label} />
    <StaticList options={counts} onClick={useOpenTickets()} />
  </Block>
)
