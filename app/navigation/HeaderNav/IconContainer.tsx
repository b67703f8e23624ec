import type { ReactNode } from 'react'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { StyleIconContainer } from './styledComponents'

interface IconContainerProps {
  /** Of the element in the tenant's show and hide rules. */
  id?: string
  children: ReactNode
}

/** The place of one icon button of the bar, the menu button's without an id. */
export const IconContainer = ({ id = 'header-icon-container', children }: IconContainerProps) => (
  <ShowHideWrapper id={id}>
    <StyleIconContainer>{children}</StyleIconContainer>
  </ShowHideWrapper>
)
