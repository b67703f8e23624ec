/*
 * Draws the heading above the list of groups, next to a refresh button that gets whatever props
 * the caller passes in. For a super administrator the heading also answers a right click: that
 * opens a confirmation dialog, and the reindexing starts only through the confirmAction handed to
 * it.
 */
import { Row, T4 } from 'kits/settings-theme/themeIndex'
import type { ComponentProps, MouseEvent } from 'react'
import { RefreshButton } from '~/_components/Buttons'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { Translate } from '~/_translate/Translate'
import { useReindexGroups } from '~/graphql/hooks/groups/groupsHooksIndex'

export function ListHead(list: ComponentProps<typeof RefreshButton>) {
  const { isSuperAdmin } = useGetMyUserAdminLevel()
  const { reindexGroups } = useReindexGroups()
  const { openModal } = useModal()
  /** Kept out of sight: it is dear, and hardly ever needed. */
  const askToReindex = (event: MouseEvent) => {
    // Keeps the browser's own context menu from opening on top of the dialog.
    event.preventDefault()
    openModal(ModalTypes.confirmAction, undefined, {
      message: 'WARNING! Do NOT run this more than once a day!!',
      confirmAction: () => reindexGroups(),
    })
  }
  return (
    <Row justify="space-between" style={{ marginBottom: '0.5rem' }}>
      <T4 as="h3" onContextMenu={isSuperAdmin ? askToReindex : undefined}>
        <Translate id="groups" />
      </T4>
      <RefreshButton {...list} />
    </Row>
  )
}
