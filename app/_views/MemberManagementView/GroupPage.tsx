import { useHistory } from 'kits/router/AppRouter'
import type { ReactNode } from 'react'
import { ModalProvider } from '~/_components/Modals/useModal'
import type { DashboardPageType } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { Base } from '~/_views/RoomViews/DashbboardPages/Pages/Base'
import { Section } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'

interface GroupPageProps {
  type: DashboardPageType
  label: ReactNode
  children: ReactNode
}

/** A tab about groups. Its dialogs go with it. */
export const GroupPage = ({ type, label, children }: GroupPageProps) => (
  <Base type={type} label={label} variant="large" minHeight="calc(100vh - 10rem)" padded>
    <ModalProvider history={useHistory()}>
      <Section>{children}</Section>
    </ModalProvider>
  </Base>
)
