/*
 * Lists the month's most viewed attachments, in steps of ten, with one report for the section.
 * Without any the section is left out, so no heading stands over an empty list.
 */
import { Section, ShowMoreList } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { useAnalyticsContext } from '../Context/AnalyticsContext'
import { Attachment } from './Attachment'
import { SectionHeader } from './SectionHeader'

export function PopularAttachments() {
  const { mostViewedAttachments } = useAnalyticsContext()
  if (!mostViewedAttachments.length) return null
  return (
    <Section>
      <SectionHeader labelId="popular_attachments" downloadEnum="popular_attachments" />
      <ShowMoreList data={mostViewedAttachments} chunkSize={10}>
        {({ items }) => items.map((item) => <Attachment key={item.id} {...item} />)}
      </ShowMoreList>
    </Section>
  )
}
