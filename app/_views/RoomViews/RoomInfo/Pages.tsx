/*
 * Lists the dashboard pages of the open room as links, and marks the one on view by comparing its
 * key with `dashboardPage` from the context.
 */
import { getSystemIcon } from 'kits/icons/iconIndex'
import { RoomEditorSection } from '~/_components/Room/OpenRoom/RoomEditorContext'
import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { Translate } from '~/_translate/Translate'
import { LinkRow } from './LinkRow'
import { RowsCard, Section } from './Section'

/** The room's dashboard pages. */
export function Pages() {
  // The key also forms the id of the wrapper, `room-page-events` for `events`, so changing a key
  // changes that id too. The label is a translation id, not text.
  const { pages, dashboardPage } = useRoomPostListContext()
  return (
    <Section labelId="pages" sectionToEdit={RoomEditorSection.pages} isEmpty={!pages.length}>
      <RowsCard>
        {pages.map(({ key, icon, label, href }) => (
          <li key={key}>
            <ShowHideWrapper id={`room-page-${key}`} variant="inner">
              <LinkRow to={href} icon={getSystemIcon(icon)} selected={key === dashboardPage}>
                <Translate id={label} />
              </LinkRow>
            </ShowHideWrapper>
          </li>
        ))}
      </RowsCard>
    </Section>
  )
}
