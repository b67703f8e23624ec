import { isDevelopersPage } from 'kits/session-native/nativeShell'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { ErrorScreen } from 'kits/settings-theme/ErrorScreen'
import { breakdown } from 'kits/settings-theme/failureText'
import { styled } from 'kits/settings-theme/themeIndex'
import { Component, type ErrorInfo, type ReactNode } from 'react'

const Column = styled('div')({ width: '26rem', maxWidth: 'min(100%, 100vw - 1rem)', margin: '0 auto' })

export interface ErrorBoundaryProps {
  /** Shows the whole error screen in place of a message. */
  showReloadButton?: boolean
  /** Without effect: the error screen always has its icon. */
  showIcon?: boolean
  /** Another value gives a failed part another try. */
  resetKey?: string
  children?: ReactNode
}

/** Keeps a part that fails while it is drawn from taking the rest of the screen with it. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasError: boolean; error: Partial<Error> }> {
  override state = { hasError: false, error: { stack: '', name: '', message: '' } }

  static getDerivedStateFromError = (error: unknown) => ({ hasError: true, error: error ?? {} })

  override componentDidCatch(_error: unknown, { componentStack }: ErrorInfo) {
    console.error(componentStack) // the failure itself is already in the console
  }

  override componentDidUpdate({ resetKey }: ErrorBoundaryProps) {
    if (this.state.hasError && resetKey !== this.props.resetKey) this.setState({ hasError: false })
  }

  override render() {
    const { hasError, error } = this.state
    if (!hasError) return this.props.children
    if (this.props.showReloadButton) return <ErrorScreen showIcon showReloadButton stack={error.stack} />
    return (
      <Column>
        <ErrorMessageBox error={(isDevelopersPage() && error.stack) || breakdown} />
      </Column>
    )
  }
}
