/*
 * Leaves the editing of a profile through useEndEditing, handing the context's form to the shared
 * cancel button.
 */
import { CancelButton } from '~/_components/RecordForm/FormEnd'
import { useProfileContext } from '../ProfileContext'
import { useEndEditing } from './useEndEditing'

export function CancelProfileButton() {
  const { form } = useProfileContext()
  return <CancelButton secondary form={form} onClick={useEndEditing()} />
}
