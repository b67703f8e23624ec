/*
 * Puts a bar with an icon, a status and details under the row of a post. The type picks the
 * component that fills the bar, but a scheduled draft gets its own whatever its type, and a type
 * outside the map gets no bar. The fields of the post pass through to that component, while
 * `status` also sets the bar's colour.
 */
import { ownValue } from 'kits/react-tools/ownValue'
import { styled } from 'kits/settings-theme/themeIndex'
import type { ComponentType } from 'react'
import { Event } from './Event'
import { getColorByStatus, PostItemStatus } from './PostItemStatus'
import { Status } from './parts'
import { RealEstate } from './RealEstate'
import { ScheduledDraft } from './ScheduledDraft'
import type { SectionProps } from './SectionProps'
import { StatusIcon } from './StatusIcon'
import { Task } from './Task'

/** The footer of trainings, policies and tickets. */
const StatusText = ({ status }: SectionProps) => status && <Status>{status}</Status>

/** What the footer shows of each type of post; the others have none. */
const typeMap: Partial<Record<string, ComponentType<SectionProps>>> = {
  training: StatusText,
  task: Task,
  ticketing: StatusText,
  help_desk: StatusText,
  event: Event,
  event_vo: Event,
  policy: StatusText,
  pocket_listing: RealEstate,
}

/**
 * `status` serves the styling alone and is held back from the element, where it would end up as an
 * attribute. Icon, status and chips can inherit the colour chosen here.
 */
const Bar = styled('div', { shouldForwardProp: (name) => name !== 'status' })<{ status?: string | null }>(
  ({ theme, status }) => ({
    display: 'flex',
    alignItems: 'center',
    minHeight: '2.5rem',
    background: theme.color.neutral[50],
    color: getColorByStatus(theme, status),
    fontSize: '0.875rem',
    fontWeight: 600,
    lineHeight: '1.25rem',
  }),
)
/** What doesn't fit beside the status stands under it. */
const Content = styled('div')({
  display: 'flex',
  flex: 1,
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '0.25rem 0.5rem',
  minWidth: 0,
  padding: '0.375rem 0.5rem',
  '.icon + &': { paddingLeft: 0 },
})

export interface FooterSectionProps {
  type?: string | null
  typeSpecificProps?: SectionProps | null
  /**
   * Wins over `type`, so even a draft of a type without a footer gets a bar.
   */
  scheduledDraft?: boolean | null
  scheduledTime?: number | null
}

/** How a typed post stands for the member, under its row. */
export function FooterSection({ type, typeSpecificProps, scheduledDraft, scheduledTime }: FooterSectionProps) {
  // Has to be settled before anything is drawn: without a component there would be an empty bar.
  const Section = scheduledDraft ? ScheduledDraft : ownValue(typeMap, type)
  if (!Section) return null
  const { status } = typeSpecificProps ?? {}
  // The icon of a scheduled draft comes from its own mark instead of the status. `scheduledTime`
  // stands after the spread and so replaces a field of that name in `typeSpecificProps`.
  return (
    <Bar status={status}>
      <StatusIcon status={scheduledDraft ? PostItemStatus.scheduledDraft : status} />
      <Content>
        <Section {...typeSpecificProps} scheduledTime={scheduledTime} />
      </Content>
    </Bar>
  )
}
