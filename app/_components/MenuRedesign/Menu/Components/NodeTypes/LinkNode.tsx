import {
  StyledContainer,
  StyledInnerContainer,
  StyledLabel,
} from '~/_components/MenuRedesign/Shared/StyledComponents/StyledLinkComponents'
import { StyledBackground } from '~/_components/MenuRedesign/Shared/StyledComponents/StyledNodeComponents'
import type { NodeProps } from '../NodeProps'
import { FavoriteButton } from './FavoriteButton'
import { LinkNodeIcon } from './LinkNodeIcon'
import { TargetLink } from './TargetLink'

export function LinkNode({ item, isSelected, isFavorite, isExpanded, tabIndex, toggleSidebar }: NodeProps) {
  const { id, value = '', href } = item
  return (
    <StyledContainer isSelected={isSelected} title={value}>
      <StyledBackground />
      <TargetLink
        href={href}
        className="menu-control"
        aria-current={isSelected ? 'page' : undefined}
        tabIndex={tabIndex}
        onClick={toggleSidebar(false)}
      >
        <StyledInnerContainer>
          {/* read before the icon's number */}
          <StyledLabel>{value}</StyledLabel>
          <LinkNodeIcon {...item} isExpanded={isExpanded} isSelected={isSelected} />
        </StyledInnerContainer>
      </TargetLink>
      <FavoriteButton id={id} name={value} isFavorite={isFavorite} tabIndex={tabIndex} />
    </StyledContainer>
  )
}
