/*
 * Lists the folders of the open room in a card, and tells the section when there are none and
 * which part of the editor changes them.
 */
import { FolderItem } from '~/_components/ListItems/Folder/FolderItem'
import { RoomEditorSection } from '~/_components/Room/OpenRoom/RoomEditorContext'
import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { RowsCard, Section } from './Section'

export function Folders() {
  // Each folder is spread into its item, so its fields must match that component's props.
  const { folders } = useRoomPostListContext()
  return (
    <Section labelId="folders" sectionToEdit={RoomEditorSection.folders} isEmpty={!folders.length}>
      <RowsCard>
        {folders.map((folder) => (
          <li key={folder.id}>
            <FolderItem {...folder} />
          </li>
        ))}
      </RowsCard>
    </Section>
  )
}
