import { BaseModalType, ModalProvider, useModalContext } from 'kits/editor/modals/modalIndex'
import type { AppHistory } from 'kits/router/history'
import { type Settings, StaticSettingsProvider } from 'kits/settings-theme/settingsIndex'
import { DarkModeProvider, type Theme, ThemeProvider } from 'kits/settings-theme/themeIndex'
import { useEffect } from 'react'
import { createRoot } from 'react-dom/client'

function Dialog({ message, onAnswer }: { message: string; onAnswer: (leave: boolean) => void }) {
  const { openModal } = useModalContext()
  useEffect(() => {
    openModal(
      BaseModalType.confirmAction,
      { title: 'Unsaved Content', permanent: true },
      { message, confirmAction: () => onAnswer(true), cancelAction: () => onAnswer(false) },
    )
  }, [openModal, message, onAnswer])
  return null
}

/** The router's question before a guarded route is left; drawn apart, since the route below may be going away. */
export function UserConfirmation(
  message: string,
  answer: (leave: boolean) => void,
  theme: Theme,
  settings: Settings,
  history: AppHistory,
) {
  const container = document.body.appendChild(document.createElement('div'))
  container.setAttribute('custom-confirmation-navigation', '')
  const root = createRoot(container)
  const close = (leave: boolean) => {
    answer(leave)
    // The dialog closes itself first.
    setTimeout(() => {
      root.unmount()
      container.remove()
    })
  }
  root.render(
    <StaticSettingsProvider settings={settings}>
      <ThemeProvider theme={theme}>
        <DarkModeProvider darkModeAvailable={settings.app.dark_mode_available}>
          <ModalProvider history={history}>
            <Dialog message={message} onAnswer={close} />
          </ModalProvider>
        </DarkModeProvider>
      </ThemeProvider>
    </StaticSettingsProvider>,
  )
}
