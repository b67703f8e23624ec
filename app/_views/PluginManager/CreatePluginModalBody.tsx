import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Select } from 'kits/form-controls/formControlsIndex'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { useRef, useState } from 'react'
import { Translate } from '~/_translate/Translate'
import { PluginType } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { pluginTypeToPluginSettingsMaps } from '~/plugins/PluginSettings'

const Column = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '1rem',
  boxSizing: 'border-box',
  width: '36rem',
  maxWidth: 'calc(100vw - 3rem)',
})

const Settings = styled('section')({ display: 'flex', flexDirection: 'column', gap: '0.5rem' })

/** Menu links are made on their own tab. */
const currentlyAllowedPlugins = Object.values(PluginType).filter(
  (type) => type in pluginTypeToPluginSettingsMaps && type !== PluginType.MenuLink,
)
const options = [
  { value: '', label: '--nothing selected--' },
  ...currentlyAllowedPlugins.map((type) => ({ value: type, label: type })),
]

interface CreatePluginModalBodyProps extends ModalBodyProps {
  /** Without it, it is asked for. */
  type?: PluginType
  /** What the new plugin begins with. */
  defaultOptions?: object
  /** Called once the dialog has closed. */
  onCreated?: (pluginId: number) => void
}

const none = {}

/** Makes a plugin: of which type, and then as the type's settings ask. */
export function CreatePluginModalBody({
  type,
  defaultOptions = none,
  onCreated,
  closeModal,
}: CreatePluginModalBodyProps) {
  const [selected, setSelected] = useState<PluginType | ''>(type ?? '')
  const created = useRef<number>(undefined)
  const end = () => {
    closeModal()
    if (created.current !== undefined) onCreated?.(created.current)
  }
  const TypeSettings = selected && pluginTypeToPluginSettingsMaps[selected]
  return (
    <Column>
      {!type && (
        <Select
          label={<Translate id="select_plugin_type" />}
          options={options}
          value={selected}
          onChange={({ target }) => setSelected(target.value as PluginType | '')}
        />
      )}
      {selected && (
        <Settings>
          <T6 as="div">
            <Translate id="settings" />:
          </T6>
          {TypeSettings ? (
            <TypeSettings
              key={selected}
              options={defaultOptions}
              type={selected}
              mode="create"
              onCreated={(id) => {
                created.current = id
              }}
              onCancel={end}
            />
          ) : (
            '[WIP]'
          )}
        </Settings>
      )}
    </Column>
  )
}
export default CreatePluginModalBody
