/*
 * The panel that the dashboards of all types share: a head with actions, the progress, one widget
 * per answer and an optional footer. It loads nothing itself; the progress bar and the widgets
 * each ask for their own counts by post and filter. The settings of a type just switch parts off
 * or replace words and filters. A completionResponseFilter that isn't given is passed on as
 * undefined, so the default of ProgressBar applies.
 */
import { faSquarePollHorizontal } from '@fortawesome/free-solid-svg-icons/faSquarePollHorizontal'
import { Icon } from 'kits/icons/iconIndex'
import { cardShadow, styled, T4 } from 'kits/settings-theme/themeIndex'
import { useId } from 'react'
import type { ViewerInputOption } from '../ViewerInputOptions'
import type { DashboardProps, DashboardSettings } from './DashboardSettings'
import { DownloadButton } from './DownloadButton'
import { ManageButton } from './ManageButton'
import { ProgressBar } from './ProgressBar'
import { StatusWidget } from './StatusWidget'

const Panel = styled('section')(({ theme }) => ({
  display: 'flex',
  flexDirection: 'column',
  gap: '1rem',
  padding: '0.5rem 1rem 1rem',
  borderRadius: theme.shape.borderRadius,
  boxShadow: cardShadow(theme),
}))
/** The glyph of its last button ends where the text below does. */
const Row = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: '0.5rem',
  minHeight: '2.5rem',
  margin: '0 -0.75rem -0.5rem 0',
})
/**
 * Takes up the free width, which pushes the buttons to the end of the row.
 */
const Title = styled(T4)({ flexGrow: 1 })
const Counts = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: '0.5rem' })

/**
 * Its value is the filter that countOf and the reminder footer compare with, so it must stay the
 * same in all three. It is also the default for renotifyOption: a type that neither adds this
 * option nor names another answer gets no reminder button, unless one of its own options has this
 * value.
 */
const noResponse: ViewerInputOption = { value: 'no_response', label: 'No Response' }

/** How many readers gave which answer, and what can be done about them. */
export function ViewerInputDefaultDashboard({
  postId,
  options,
  defaultOption,
  title = 'Admin Panel',
  hideProgress,
  progressTextSuffix = 'completed',
  completionResponseFilter,
  hideDownloadButton,
  hideManageButton,
  management = { title: 'Manage Users' },
  addNoResponseOption,
  renotifyOption = noResponse.value,
  footerComponent,
}: DashboardProps & DashboardSettings) {
  const titleId = useId()
  // Makes a new array, as the options belong to the caller. The added option goes to the
  // management dialog as well as to the widgets. Their keys include the type of the value, which
  // keeps the number 1 and the string "1" apart.
  const adjustedOptions = addNoResponseOption ? [...options, noResponse] : options
  return (
    <Panel aria-labelledby={titleId}>
      <Row>
        <Icon icon={faSquarePollHorizontal} size={1.5} />
        <Title as="h2" id={titleId}>
          {title}
        </Title>
        {!hideManageButton && <ManageButton {...{ postId, defaultOption, management }} options={adjustedOptions} />}
        {!hideDownloadButton && <DownloadButton postId={postId} />}
      </Row>
      {!hideProgress && <ProgressBar {...{ postId, progressTextSuffix, completionResponseFilter }} />}
      <Counts>
        {adjustedOptions.map((option) => (
          <StatusWidget
            key={`${typeof option.value} ${option.value}`}
            postId={postId}
            option={option}
            renotifyOption={renotifyOption}
          />
        ))}
      </Counts>
      {footerComponent}
    </Panel>
  )
}
