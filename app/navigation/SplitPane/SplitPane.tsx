import type { ReactNode } from 'react'

export interface SplitPaneProps {
  listComponent: ReactNode
  detailsComponent: ReactNode
}

export const SplitPane = ({ listComponent, detailsComponent }: SplitPaneProps) => (
  <>
    {listComponent}
    {detailsComponent}
  </>
)
