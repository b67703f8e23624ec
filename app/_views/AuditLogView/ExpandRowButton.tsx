/*
 * Draws the button in a log row that opens a dialog with the whole entry.
 */
import { ExpandButton } from '~/_components/DataGrid/ExpandButton'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { useTranslate } from '~/_translate/useTranslate'
import type { AuditLogEntry } from '~/graphql/hooks/auditLog/useGetAuditLog'

/** Shows all that the log says of a change. */
export function ExpandRowButton({ rowData, tabIndex }: { rowData: AuditLogEntry; tabIndex: 0 | -1 }) {
  const { openModal } = useModal()
  // Action and object are part of the label, so that a screen reader can tell the buttons of
  // different rows apart.
  const label = `${useTranslate({ id: 'details' })}: ${rowData.action} ${rowData.object}`
  return (
    <ExpandButton
      label={label}
      tabIndex={tabIndex}
      onClick={() => openModal(ModalTypes.expandGridRow, undefined, { rowData })}
    />
  )
}
