import { T6, T7 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { stripTags } from './stripTags'
import { Tooltip, type TooltipProps } from './Tooltip'

export interface DescriptionTooltipProps extends Omit<TooltipProps, 'title' | 'children'> {
  title?: string | null
  /** HTML, shown as plain text. */
  description?: string | null
  children: ReactNode
}

/** Drawn only while the tooltip is open, so that long lists don't read every description. */
const Explanation = ({ title, description }: Pick<DescriptionTooltipProps, 'title' | 'description'>) => (
  <>
    <T6>{title}</T6>
    {description && <T7>{stripTags(description)}</T7>}
  </>
)

export const DescriptionTooltip = ({ title, description, children, ...rest }: DescriptionTooltipProps) => (
  <Tooltip
    describeChild
    {...rest}
    title={title || description ? <Explanation title={title} description={description} /> : ''}
  >
    <span style={{ display: 'block' }}>{children}</span>
  </Tooltip>
)
