import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { useHistory } from 'kits/router/AppRouter'
import { GoesWith } from 'kits/router/LeaveGate'
import { type ReactNode, useMemo } from 'react'
import { useLocation } from 'react-router'
import { ModalProvider } from '~/_components/Modals/useModal'
import { ScrollAdjustableTabHeader } from '~/_components/ScrollAdjustableTabHeader'
import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { Translate } from '~/_translate/Translate'
import { routes } from '~/navigation/routes'
import { HeaderComponent } from './HeaderComponent'
import { memberManagementTabs } from './memberManagementTabs'

/** A tab's dialogs go with it, which its members are asked about as before another screen. */
const TabContent = ({ children }: { children: ReactNode }) => (
  <ErrorBoundary>
    <GoesWith value="hash">
      <ModalProvider history={useHistory()}>{children}</ModalProvider>
    </GoesWith>
  </ErrorBoundary>
)

/** Where administrators look after members and groups: one tool in each tab. The server decides what one may do there. */
export default function MemberManagementView() {
  const { isAppAdmin, isAppSupport } = useGetMyUserAdminLevel()
  const hasAll = isAppAdmin || isAppSupport
  const shown = useMemo(() => memberManagementTabs.filter((tab) => hasAll || !tab.isForAppAdmins), [hasAll])
  const tabs = useMemo(
    () =>
      shown.map(({ id, label, defaultText, hash, Content }) => ({
        id,
        label: <Translate id={label} defaultText={defaultText} />,
        route: `${routes.memberManagement}#${hash}`,
        component: (
          <TabContent>
            <Content />
          </TabContent>
        ),
      })),
    [shown],
  )
  const hash = useLocation().hash.slice(1)
  return (
    <ScrollAdjustableTabHeader
      headerComponent={<HeaderComponent />}
      tabs={tabs}
      defaultSelected={hash ? shown.findIndex((tab) => tab.hash === hash) : 0}
    />
  )
}
