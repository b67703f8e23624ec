/*
 * Puts a heading above its children and names the group with it for screen readers; the id from
 * useId keeps several groups on a page apart.
 */
import { Column, T5 } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useId } from 'react'

export function LabelledGroup({ label, children }: { label: string; children: ReactNode }) {
  const id = useId()
  return (
    <Column role="group" aria-labelledby={id}>
      <T5 id={id}>{label}</T5>
      {children}
    </Column>
  )
}
