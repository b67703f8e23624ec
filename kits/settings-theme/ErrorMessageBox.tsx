import { faTriangleExclamation } from '@fortawesome/free-solid-svg-icons/faTriangleExclamation'
import { Icon } from 'kits/icons/Icon'
import { type ComponentPropsWithRef, type ReactNode, useEffect, useState } from 'react'
import { useFailureText } from './failureText'
import { styled } from './styled'
import { T6 } from './theme/textStyles'

export enum MessageSeverity {
  warning = 'warning',
  error = 'error',
}

export interface ErrorMessage {
  message: string
  type?: MessageSeverity
}

const Box = styled('div')(({ theme }) => ({
  display: 'flex',
  alignItems: 'center',
  gap: '0.25rem',
  boxSizing: 'border-box',
  padding: '0.375rem 1rem 0.375rem 0.375rem',
  borderLeft: `0.25rem solid ${theme.color.errorColor || theme.color.primary}`,
  borderRadius: theme.shape.borderRadius,
  background: theme.color.neutral[600],
  color: theme.color.white,
  overflowX: 'auto',
  overflowWrap: 'anywhere',
  transition: 'opacity 250ms, display 250ms allow-discrete',
  '&[hidden]': { display: 'none', opacity: 0 },
}))

export interface ErrorMessageBoxProps extends ComponentPropsWithRef<'div'> {
  error?: unknown
  /** Shown when there is no error. */
  children?: ReactNode
  /** Milliseconds after which the box goes by itself. */
  fadeOutTimeout?: number
}

export function ErrorMessageBox({ error, children, fadeOutTimeout, ...rest }: ErrorMessageBoxProps) {
  const failureText = useFailureText()
  const [isOver, setIsOver] = useState(false)
  useEffect(() => {
    if (!fadeOutTimeout) return
    const timer = setTimeout(() => setIsOver(true), fadeOutTimeout)
    return () => clearTimeout(timer)
  }, [fadeOutTimeout])
  return (
    <Box role="alert" hidden={isOver} {...rest}>
      <Icon icon={faTriangleExclamation} />
      <T6 as="div">{error ? failureText(error) : children}</T6>
    </Box>
  )
}
