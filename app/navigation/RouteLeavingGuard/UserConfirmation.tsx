import { once } from 'es-toolkit'
import { ModalProvider } from 'kits/editor/modals/modalIndex'
import type { AppHistory } from 'kits/router/history'
import { DELAY_REDIRECT } from 'kits/router/LeaveGate'
import { type Settings, StaticSettingsProvider } from 'kits/settings-theme/settingsIndex'
import { DarkModeProvider, type Theme, ThemeProvider } from 'kits/settings-theme/themeIndex'
import { createRoot } from 'react-dom/client'
import { TranslationContextProvider } from '~/_translate/TranslationContext'
import { FailureTextProvider } from '~/graphql/client/FailureTextProvider'
import { DelayedRedirect } from './DelayedRedirect'
import { Dialog } from './Dialog'

/** Notes the caret of a rich text, which, unlike that of a field, doesn't come back with the focus. */
function noteCaret() {
  const selection = getSelection()
  const isRichText = (document.activeElement as HTMLElement | null)?.isContentEditable
  const caret = isRichText && selection?.rangeCount ? selection.getRangeAt(0) : undefined
  return () => {
    if (!caret) return
    selection?.removeAllRanges()
    selection?.addRange(caret)
  }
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

  const restoreCaret = noteCaret()
  let mayLeave = false
  const finish = once(() => {
    stopListening()
    // Not while React draws; and the focus is back where it was before the answer moves anything.
    setTimeout(() => {
      root.unmount()
      restoreCaret()
      answer(mayLeave)
      container.remove()
    })
  })
  const confirm = () => {
    mayLeave = true
    finish()
  }
  // A way out that asks nobody has left the route meanwhile.
  const stopListening = history.listen(finish)

  root.render(
    <StaticSettingsProvider settings={settings}>
      <ThemeProvider theme={theme}>
        <DarkModeProvider darkModeAvailable={settings.app.dark_mode_available}>
          <TranslationContextProvider>
            <FailureTextProvider>
              <ModalProvider history={history}>
                {message === DELAY_REDIRECT ? (
                  <DelayedRedirect onConfirm={confirm} />
                ) : (
                  <Dialog message={message} onConfirm={confirm} onClose={finish} />
                )}
              </ModalProvider>
            </FailureTextProvider>
          </TranslationContextProvider>
        </DarkModeProvider>
      </ThemeProvider>
    </StaticSettingsProvider>,
  )
}
