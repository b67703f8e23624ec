import { ErrorMessageBox, type ErrorMessageBoxProps } from 'kits/settings-theme/ErrorMessageBox'
import { styled } from 'kits/settings-theme/themeIndex'
import { useEffect, useRef } from 'react'

const Box = styled(ErrorMessageBox)({ marginBottom: '1rem' })

/** Stands below the button whose action failed, and comes into view: above a phone's keyboard there is little room. */
export function FormError({ error, ...rest }: ErrorMessageBoxProps) {
  const box = useRef<HTMLDivElement>(null)
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new reason is to be read
  useEffect(() => void box.current?.scrollIntoView({ block: 'nearest' }), [error])
  return <Box ref={box} error={error} {...rest} />
}
