import { isEqual, omit } from 'es-toolkit'
import { T6 } from 'kits/settings-theme/themeIndex'
import type { MailDesign } from '~/_components/EmailEditor/mailDesigner'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { BuilderContent as ShownPage } from '~/plugins/HomePage/components/BuilderContent'
import { HomePageComponentType } from '~/plugins/HomePage/HomePageLayout'
import { usePluginSettings } from '~/plugins/PluginSettings/PluginSettingsContext'
import { DesignExport } from '../DesignExport'
import { EditItemButton } from '../EditItemButton'
import { useHomePageLayout } from '../useHomePageLayout'
import { type ItemProps, withBuildComponentWrapper } from '../withBuildComponentWrapper'

/** A page of the hosted designer. */
export const BuilderContent = withBuildComponentWrapper(({ id, designTemplate, htmlTemplate }: ItemProps) => {
  const { form, pluginId } = usePluginSettings()!
  const { openModal } = useModal()
  const { content, changeContent, changeProps } = useHomePageLayout()
  const edit = () =>
    openModal(
      ModalTypes.emailTemplateEditor,
      { noPadding: true, fullScreen: true },
      {
        displayMode: 'web',
        designTemplate,
        onSave(design: MailDesign) {
          changeContent(
            (components) =>
              components.some((each) => each.id === id)
                ? components
                : [...components, { id, type: HomePageComponentType.builderContent, props: {} }], // removed by a colleague
          )
          changeProps(id, (before) => {
            if (!isEqual(before.designTemplate, designTemplate))
              form.startFrom(({ options }) => ({ options: { ...options, content } }))
            return { ...omit(before, ['htmlTemplate']), designTemplate: design }
          })
        },
      },
    )
  return (
    <>
      {htmlTemplate !== undefined ? (
        <div inert>
          <ShownPage htmlTemplate={htmlTemplate} />
        </div>
      ) : designTemplate ? (
        <DesignExport
          design={designTemplate}
          onExported={(html) =>
            changeProps(
              id,
              // another design may have taken its place
              (before) => (before.designTemplate === designTemplate ? { ...before, htmlTemplate: html } : before),
              pluginId === undefined ? form.preset : form.change,
            )
          }
        />
      ) : (
        <T6 as="div">
          <Translate id="no_design_yet" defaultText="No design yet" />
        </T6>
      )}
      <EditItemButton onClick={edit} />
    </>
  )
})
