import { TextButton } from 'kits/buttons/TextButton'
import { Select } from 'kits/form-controls/formControlsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { AppLinksSettings } from '~/_components/AppLinks/AppLinksSettings'
import type { AppLinkEntry } from '~/_components/AppLinks/appLinkEntries'
import { SidebarLinks as ShownLinks } from '~/plugins/HomePage/components/SidebarLinks'
import { EditItemButton } from '../EditItemButton'
import { EndButtons } from '../EndButtons'
import { useOpenItem } from '../useOpenItem'
import { type ItemProps, withBuildComponentWrapper } from '../withBuildComponentWrapper'

const Column = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '1rem',
  width: '37.5rem',
  maxWidth: '100%',
  margin: '0 auto',
})
const Hint = styled('div')({ textAlign: 'center' })

const positionOptions = [
  { label: 'Space Around', value: 'space-around' },
  { label: 'Center', value: 'center' },
  { label: 'Left', value: 'flex-start' },
  { label: 'Right', value: 'flex-end' },
]
const none: AppLinkEntry[] = []

/** Tiles that lead where links of the menu do. */
export const SidebarLinks = withBuildComponentWrapper(({ id, links = none, position = 'space-around' }: ItemProps) => {
  const { isEditing, card, fields, editButton, edit, change, done, cancel } = useOpenItem(id, ['links', 'position'])
  return (
    <div ref={card}>
      {isEditing ? (
        <Column ref={fields} tabIndex={-1}>
          <Select
            label="Links position"
            options={positionOptions}
            value={position}
            onChange={({ target }) => change(() => ({ position: String(target.value) }))}
          />
          <AppLinksSettings
            lockLinks
            links={links}
            position={position}
            onChange={(chosen) => change(() => ({ links: chosen }))}
          />
          <EndButtons {...{ done, cancel }} />
        </Column>
      ) : (
        <>
          <div inert>
            <ShownLinks {...{ links, position }} />
          </div>
          {!links.length && (
            <Hint>
              <TextButton type="button" onClick={edit}>
                Please add your links
              </TextButton>
            </Hint>
          )}
          <EditItemButton ref={editButton} onClick={edit} />
        </>
      )}
    </div>
  )
})
