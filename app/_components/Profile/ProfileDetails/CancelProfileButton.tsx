import { Button } from 'kits/buttons/buttonIndex'
import { Translate } from '~/_translate/Translate'
import { useEndEditing } from './useEndEditing'

export function CancelProfileButton() {
  const endEditing = useEndEditing()
  return <Button secondary type="button" width="fit-content" text={<Translate id="cancel" />} onClick={endEditing} />
}
