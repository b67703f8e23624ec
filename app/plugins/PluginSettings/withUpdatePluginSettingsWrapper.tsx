import { FieldGroup } from 'kits/form-controls/formControlsIndex'
import { FadeIn } from 'kits/settings-theme/FadeIn'
import { styled } from 'kits/settings-theme/themeIndex'
import { type ComponentType, type ReactNode, useImperativeHandle } from 'react'
import { CancelButton, FormEnd } from '~/_components/RecordForm/FormEnd'
import { RecordFields } from '~/_components/RecordForm/RecordFields'
import { Translate } from '~/_translate/Translate'
import { ACLSettings } from './ACLSettings'
import { CreatePluginButton } from './CreatePluginButton'
import { LabelComponent } from './LabelComponent'
import { PluginSettingsContextProvider, usePluginSettings } from './PluginSettingsContext'
import type { PluginRules, ReadOptions } from './pluginValues'
import { SaveButton } from './SaveButton'
import type { SettingsProperties } from './SettingsProperties'

const Column = styled(FadeIn)({ display: 'flex', flexDirection: 'column', gap: '1rem' })
const Fields = styled('div')({ display: 'flex', flexDirection: 'column', gap: '1rem' })

type FrameProps = Pick<SettingsProperties, 'mode' | 'hideCancel' | 'onCancel' | 'formRef'> & { children: ReactNode }

function SettingsFrame({ mode, hideCancel, onCancel, formRef, children }: FrameProps) {
  const { form } = usePluginSettings()!
  useImperativeHandle(formRef, () => form, [form])
  const SubmitButton = mode === 'create' ? CreatePluginButton : SaveButton
  const cancel = () => {
    form.reset()
    onCancel?.()
  }
  return (
    <Column>
      <RecordFields form={form}>
        <Fields>
          <ACLSettings />
          <LabelComponent />
          <FieldGroup label={!hideCancel && <Translate id="plugin_custom_settings" />} noBorder={hideCancel}>
            <Fields>{children}</Fields>
          </FieldGroup>
        </Fields>
      </RecordFields>
      <FormEnd form={form}>
        {!hideCancel && <CancelButton form={form} style={{ marginRight: 'auto' }} onClick={cancel} />}
        <SubmitButton onCancel={onCancel} />
      </FormEnd>
    </Column>
  )
}

/**
 * Puts the editor of a plugin type into the frame that all share: audience, label and the buttons. The editor changes
 * options and nothing else. `readOptions` fills in what it takes for granted: a function that never changes. `rules` say how
 * the options of two administrators come together.
 */
export const withUpdatePluginSettingsWrapper = (
  Editor: ComponentType<SettingsProperties>,
  readOptions?: ReadOptions,
  rules?: PluginRules,
) =>
  function PluginTypeSettings(settings: SettingsProperties) {
    const { options, onCancel, mode, hideCancel, formRef, ...plugin } = settings
    return (
      <PluginSettingsContextProvider {...plugin} defaultOptions={options} readOptions={readOptions} rules={rules}>
        <SettingsFrame {...{ mode, hideCancel, onCancel, formRef }}>
          <Editor {...settings} />
        </SettingsFrame>
      </PluginSettingsContextProvider>
    )
  }
