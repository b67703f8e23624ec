import type { ReactNode } from 'react'
import { GridSheet } from '~/_components/DataGrid/GridSheet'
import { DashboardPageType, Header } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'

/** A tab that is a table. */
export const GridPage = ({ label, children }: { label: ReactNode; children: ReactNode }) => (
  <GridSheet header={<Header type={DashboardPageType.groupManagement} label={label} fullScreen />}>
    {children}
  </GridSheet>
)
