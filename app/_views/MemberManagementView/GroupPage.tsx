/*
 * Puts the content of a group tab into the shared dashboard page and a section, so that such tabs
 * agree in variant, padding and least height. Type and label are passed on unchanged.
 */
import type { ReactNode } from 'react'
import type { DashboardPageType } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { Base } from '~/_views/RoomViews/DashbboardPages/Pages/Base'
import { Section } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'

interface GroupPageProps {
  type: DashboardPageType
  label: ReactNode
  children: ReactNode
}

/** A tab about groups. */
export const GroupPage = ({ type, label, children }: GroupPageProps) => (
  <Base type={type} label={label} variant="large" minHeight="calc(100vh - 10rem)" padded>
    <Section>{children}</Section>
  </Base>
)
