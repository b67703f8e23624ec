import { type ReactNode, useCallback } from 'react'
import { keepStyle } from './keepStyle'

interface StyledBoxProps {
  customCSS?: string
  className?: string
  children: ReactNode
}

/** Its first element has the rule's style in place of its own. */
export function StyledBox({ customCSS, className, children }: StyledBoxProps) {
  const keepRule = useCallback((box: HTMLDivElement | null) => keepStyle(box, customCSS), [customCSS])
  return (
    <div ref={keepRule} className={className}>
      {children}
    </div>
  )
}
