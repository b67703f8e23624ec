import { cardShadow, styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { DashboardPageType, Header } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'

const Place = styled('div')({ padding: '0.5rem', outline: 'none' })
const Sheet = styled('div')(({ theme }) => ({
  borderRadius: 6,
  background: theme.color.white,
  color: theme.color.neutral[600],
  boxShadow: cardShadow(theme),
}))
const Content = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.5rem', padding: '1rem 0.5rem' })

/** A tab whose table takes all the width there is. The focus stays here when the table goes. */
export const GridPage = ({ label, children }: { label: ReactNode; children: ReactNode }) => (
  <Place className="grid-page" tabIndex={-1}>
    <Sheet>
      <Header type={DashboardPageType.groupManagement} label={label} fullScreen />
      <Content>{children}</Content>
    </Sheet>
  </Place>
)
