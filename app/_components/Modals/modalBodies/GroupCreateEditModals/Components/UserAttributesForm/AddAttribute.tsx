/*
 * Offers a button that adds an empty rule to the group, as long as there is a profile field that
 * no rule uses yet.
 */
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { useGroupModalContext } from '~/_components/Modals/modalBodies/GroupCreateEditModals/Context/GroupModalContextProvider'
import { Translate } from '~/_translate/Translate'
import { getAddAttributeState } from './Helpers/getAttributeState'
import { useAvailableProfileAttributes } from './Helpers/useAvailableProfileAttributes'

export function AddAttribute() {
  const { state, setState } = useGroupModalContext()
  const { availableAttributes } = useAvailableProfileAttributes({ prevState: state.userAttributes })
  const hasAvailableAttributes = availableAttributes.length > 0
  // The button also stays away when there are no profile fields at all, as the list is empty then
  // too.
  if (!hasAvailableAttributes) return null
  // Appends to the rules that setState passes in, not to those of this render, so a change made in
  // between isn't lost.
  const add = () =>
    setState(({ userAttributes: prevState }) => ({
      userAttributes: getAddAttributeState({ prevState, hasAvailableAttributes }),
    }))
  return (
    <Button
      tertiary
      withBorder
      width="fit-content"
      leftIcon={faPlus}
      text={<Translate id="add_attribute" />}
      onClick={add}
    />
  )
}
