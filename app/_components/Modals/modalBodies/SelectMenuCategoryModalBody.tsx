import { Button } from 'kits/buttons/buttonIndex'
import { Select } from 'kits/form-controls/formControlsIndex'
import { useState } from 'react'
import { BodyColumn } from '~/_components/Modals/BodyColumn'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { FAVORITES, HIDDEN, useMenu } from '~/graphql/hooks/menu'

/** No room is listed in these. */
const categoriesToIgnore = ['chatsSection', 'directMessagesSection', HIDDEN, FAVORITES]

interface SelectMenuCategoryModalBodyProps {
  /** Gets the category's id, or nothing when the member has chosen none. It closes the dialog, too. */
  closeAction: (categoryId?: string) => void
}

/** Lets a member say where in the menu something is to be listed. */
export default function SelectMenuCategoryModalBody({ closeAction }: SelectMenuCategoryModalBodyProps) {
  const { data: menu } = useMenu()
  const [chosen, setChosen] = useState('')
  const label = useTranslate({ id: 'select_menu_category', defaultText: 'Choose a category of the menu' })
  const options = Object.values(menu?.menuItems ?? {})
    .filter(({ __typename, id }) => __typename === 'Category' && !categoriesToIgnore.includes(id))
    .map(({ id, value }) => ({ value: id, label: value }))

  return (
    <BodyColumn>
      <Select
        aria-label={label}
        options={options}
        value={chosen}
        onChange={({ target }) => setChosen(String(target.value))}
      />
      <ModalButtons>
        <Button tertiary width="fit-content" text={<Translate id="cancel" />} onClick={() => closeAction()} />
        {chosen && <Button width="fit-content" text={<Translate id="confirm" />} onClick={() => closeAction(chosen)} />}
      </ModalButtons>
    </BodyColumn>
  )
}
