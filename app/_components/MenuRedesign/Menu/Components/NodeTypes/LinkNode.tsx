import { openExternal } from 'kits/session-native/NativeContext/openExternal'
import type { MouseEvent } from 'react'
import { Link } from 'react-router'
import {
  StyledContainer,
  StyledInnerContainer,
  StyledLabel,
} from '~/_components/MenuRedesign/Shared/StyledComponents/StyledLinkComponents'
import { StyledBackground } from '~/_components/MenuRedesign/Shared/StyledComponents/StyledNodeComponents'
import type { NodeProps } from '../NodeProps'
import { FavoriteButton } from './FavoriteButton'
import { LinkNodeIcon } from './LinkNodeIcon'
import { linkTarget } from './linkTarget'

export function LinkNode({ item, isSelected, isFavorite, isExpanded, tabIndex, toggleSidebar }: NodeProps) {
  const { id, value = '', href } = item
  const target = linkTarget(href)

  const handleClick = (event: MouseEvent) => {
    if (event.ctrlKey || event.metaKey || event.shiftKey) return // the browser opens it apart
    if (target?.isOutside) {
      event.preventDefault()
      openExternal(target.to)
    }
    toggleSidebar(false)(event)
  }
  const content = (
    <StyledInnerContainer>
      {/* read before the icon's number */}
      <StyledLabel>{value}</StyledLabel>
      <LinkNodeIcon {...item} isExpanded={isExpanded} isSelected={isSelected} />
    </StyledInnerContainer>
  )
  return (
    <StyledContainer isSelected={isSelected} title={value}>
      <StyledBackground />
      {target ? (
        <Link
          to={target.to}
          className="menu-control"
          aria-current={isSelected ? 'page' : undefined}
          tabIndex={tabIndex}
          onClick={handleClick}
        >
          {content}
        </Link>
      ) : (
        <span className="menu-control">{content}</span>
      )}
      <FavoriteButton id={id} name={value} isFavorite={isFavorite} tabIndex={tabIndex} />
    </StyledContainer>
  )
}
