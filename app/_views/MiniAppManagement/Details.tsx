/*
 * Sums up one mini app from its record alone, without reading anything itself: counts, two
 * presence icons, the running tasks and the latest event. Absent metadata or tasks are no error
 * here; they show as 0, as "No" or as the phrase for no recent events.
 */
import { faBoxOpen } from '@fortawesome/free-solid-svg-icons/faBoxOpen'
import { faCircleXmark } from '@fortawesome/free-solid-svg-icons/faCircleXmark'
import { faDatabase } from '@fortawesome/free-solid-svg-icons/faDatabase'
import dayjs from 'dayjs'
import { Icon, type IconDefinition } from 'kits/icons/iconIndex'
import { Column, styled } from 'kits/settings-theme/themeIndex'
import { Detail } from '~/_components/Modals/modalBodies/MiniApps/Detail'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import type { MiniApp } from '~/graphql/hooks/miniApps/query/useMiniApps'

const Row = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: '0.25rem 1.5rem' })

/** Whether something is there, by its icon. */
function Presence({ isThere, icon }: { isThere: boolean; icon: IconDefinition }) {
  // Both words are translated before the choice, because hooks have to run in the same order on
  // every render, whichever icon is shown.
  const [yes, no] = [useTranslate({ id: 'yes', defaultText: 'Yes' }), useTranslate({ id: 'no', defaultText: 'No' })]
  return isThere ? (
    <Icon icon={icon} size={1.5} color="#27c527" label={yes} />
  ) : (
    <Icon icon={faCircleXmark} size={1.5} color="#d92b27" label={no} />
  )
}

/** Of a list, or of a record with a key for each. */
const countOf = (entries?: object | null) => Object.keys(entries ?? {}).length

/** Containers tell of their events as "(service app) [2021-03-04T10:05:00Z] has started": when, and what has happened. */
function formatLatestEvent(event?: string | null) {
  // For the example above, time is "2021-03-04T10:05:00Z" and text is " has started". The text
  // keeps its leading space, so it can be joined to the date as it is, and it ends before a
  // further "[". Without brackets time is undefined and text is empty.
  const [, time, text = ''] = /\[([^\]]*)\]([^[]*)/.exec(event ?? '') ?? []
  // dayjs(undefined) means now and is valid, so time itself is tested as well; otherwise an event
  // without a time would be shown as happening now. An event whose time can't be read is shown
  // whole.
  const at = dayjs(time)
  return time && at.isValid() ? at.format('MM/DD/YYYY h:mm A') + text : (event ?? '')
}

export function Details({ metadata, tasks }: MiniApp) {
  const latestEvent = formatLatestEvent(tasks?.lastEvent)
  return (
    <Column gap={0.25}>
      <Row>
        <Detail label="rooms" value={countOf(metadata?.rooms)} />
        <Detail label="groups" value={countOf(metadata?.groups)} />
        <Detail
          label="database_without_colon"
          value={<Presence isThere={!!metadata?.mysql_database_info} icon={faDatabase} />}
        />
        <Detail label="container" value={<Presence isThere={!!metadata?.ecr_image_url} icon={faBoxOpen} />} />
      </Row>
      <Detail label="tasks_running" value={tasks?.runningCount ?? 0} />
      <Detail label="latest_event" value={latestEvent || <Translate id="no_recent_events" />} />
    </Column>
  )
}
