/*
 * Draws the button of a row that has its address taken off the suppression list by a mutation. It
 * removes nothing from the grid itself: the row goes when the list that the grid is given changes.
 * A failure becomes a toast and leaves the button there for another press.
 */
import { usePassedFocus } from 'kits/react-tools/usePassedFocus'
import { useAction } from 'kits/toasts/toastIndex'
import { CellButton } from '~/_components/DataGrid/CellButton'
import { useTranslate } from '~/_translate/useTranslate'
import { type SuppressedEmail, useDeleteSuppressionEmailList } from '~/graphql/hooks/suppression/suppressionHooksIndex'

interface DeleteRowButtonProps extends Pick<SuppressedEmail, 'emailId' | 'email'> {
  tabIndex: 0 | -1
}

/** Takes an address off the list. */
export function DeleteRowButton({ emailId, email, tabIndex }: DeleteRowButtonProps) {
  const { deleteSuppression } = useDeleteSuppressionEmailList()
  const { run, running } = useAction({ failure: 'toast' })
  // Also begins the aria-label, where the address tells apart buttons that read the same in each
  // row.
  const text = useTranslate({ id: 'reactivate', defaultText: 'Reactivate' })
  return (
    <CellButton
      ref={usePassedFocus('.grid-page')} // the grid has it for the next row, if there is one
      tabIndex={tabIndex}
      withBorder
      width="fit-content"
      text={text}
      aria-label={`${text}: ${email}`}
      loading={running}
      onClick={() => run(() => deleteSuppression(emailId))}
    />
  )
}
