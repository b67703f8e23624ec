import { faMagnifyingGlass } from '@fortawesome/free-solid-svg-icons/faMagnifyingGlass'
import { faRotateRight } from '@fortawesome/free-solid-svg-icons/faRotateRight'
import { faTriangleExclamation } from '@fortawesome/free-solid-svg-icons/faTriangleExclamation'
import { StyledLabel } from '~/_components/MenuRedesign/Shared/StyledComponents/StyledLinkComponents'
import { StyledIcon } from '~/_components/MenuRedesign/Shared/StyledComponents/StyledNodeComponents'
import { Translate } from '~/_translate/Translate'
import { useDrawerContext } from '~/navigation/DrawerContext'

/** For a filter without a match; the button that ends it follows as a row. */
export const NoMatch = () => (
  <div className="menu-notice">
    <StyledIcon icon={faMagnifyingGlass} />
    <StyledLabel>
      <Translate id="no_results" />
    </StyledLabel>
  </div>
)

/** In the place of a menu that didn't come. */
export function NoMenu({ onRetry }: { onRetry: () => void }) {
  const { isMenuConditionalStyleVisible: isExpanded } = useDrawerContext()!
  return (
    <div className="menu-notice">
      <StyledIcon icon={faTriangleExclamation} />
      <StyledLabel>
        <Translate id="menu_missing" defaultText="The menu could not be loaded." />
      </StyledLabel>
      <button type="button" className="menu-control menu-button" onClick={onRetry}>
        {!isExpanded && <StyledIcon icon={faRotateRight} />}
        <StyledLabel>
          <Translate id="try_again" defaultText="Try again" />
        </StyledLabel>
      </button>
    </div>
  )
}
