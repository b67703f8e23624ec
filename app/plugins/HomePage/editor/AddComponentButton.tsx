import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { ButtonWithMenu, type MenuButtonProps, type OpenMenuProps } from '~/_components/Buttons'
import { ActionMenu } from '~/_components/Menus/ActionMenu'
import { componentNames } from './componentNames'
import { useHomePageLayout } from './useHomePageLayout'

const AddButton = ({ active, onClick }: MenuButtonProps) => (
  <Button
    tertiary
    withBorder
    width="fit-content"
    text="Add component"
    rightIcon={faPlus}
    aria-haspopup="menu"
    aria-expanded={active}
    active={active}
    onClick={onClick}
  />
)

function ComponentMenu(menu: OpenMenuProps) {
  const { changeContent } = useHomePageLayout()
  const add = (type: string) =>
    changeContent((components) => [...components, { id: crypto.randomUUID(), type, props: {} }])
  const items = Object.entries(componentNames).map(([id, label]) => ({ id, label, onClick: () => add(id) }))
  return <ActionMenu {...menu} items={items} />
}

/** Puts another component at the end of the page. */
export const AddComponentButton = () => <ButtonWithMenu ButtonElement={AddButton} MenuElement={ComponentMenu} />
