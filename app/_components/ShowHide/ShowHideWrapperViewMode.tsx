import { type ReactNode, useLayoutEffect } from 'react'
import type { ShowHideRule } from '~/graphql/hooks/settings/query/useShowHideSetting'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { StyledBox } from './StyledBox'

interface MapIdsOptions {
  setting?: ShowHideRule | null
  settingType: 'showExclude' | 'showInclude'
  itemType: 'user' | 'group'
}

export const mapIds = ({ setting, settingType, itemType }: MapIdsOptions) =>
  setting?.[settingType]?.filter(({ type }) => type === itemType).map(({ id }) => id) ?? []

interface Viewer {
  id: number
  groupIds?: number[] | null
}

/** Whether the element isn't shown to them. An inclusion only outweighs an exclusion; without one it means nothing. */
export function isHiddenFrom({ id, groupIds }: Viewer, setting?: ShowHideRule | null) {
  const names = (settingType: MapIdsOptions['settingType']) =>
    mapIds({ setting, settingType, itemType: 'user' }).includes(id) ||
    mapIds({ setting, settingType, itemType: 'group' }).some((group) => groupIds?.includes(group))
  return names('showExclude') && !names('showInclude')
}

interface ShowHideWrapperViewModeProps {
  setting?: ShowHideRule | null
  /** Runs once the rule is applied, and again after each change of it. */
  onReady?: () => void
  children: ReactNode
}

/** Draws an element as its rule says for the member who looks at it. */
export function ShowHideWrapperViewMode({ setting, onReady, children }: ShowHideWrapperViewModeProps) {
  const { data: user } = useUser({ skip: !setting }) // most elements have no rule
  // biome-ignore lint/correctness/useExhaustiveDependencies: a changed rule has been applied anew
  useLayoutEffect(() => {
    onReady?.()
  }, [setting, onReady])

  if (user && isHiddenFrom(user, setting)) return null
  return (
    <StyledBox customCSS={setting?.customCSS} className="show-hide-wrapper">
      {children}
    </StyledBox>
  )
}
