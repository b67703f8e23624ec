import { withProvider } from 'kits/react-tools/withProvider'
import { useHistory } from 'kits/router/AppRouter'
import type { ComponentType, ReactNode } from 'react'
import { ModalProvider } from './useModal'

/** As `withProvider`, with a modal stack inside the provider, so that dialogs stand within its state. */
export const withProviderAroundModals = (Provider: ComponentType<{ children: ReactNode }>) =>
  withProvider(({ children }) => (
    <Provider>
      <ModalProvider history={useHistory()}>{children}</ModalProvider>
    </Provider>
  ))
