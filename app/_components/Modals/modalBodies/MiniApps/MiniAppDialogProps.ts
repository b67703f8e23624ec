import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import type { MiniApp } from '~/graphql/hooks/miniApps/query/useMiniApps'

/** What a dialog about one mini app gets. */
export interface MiniAppDialogProps extends ModalBodyProps {
  app: MiniApp
  accountId: number
  /** Tells that the change is made; the dialog closes by itself. */
  onSuccess: () => void
}
