/*
 * Asks how a new home page should begin and then opens the dialog that creates the plugin, either
 * empty or with a design made from the tenant's logo, name and welcome phrases. Both answers end
 * in the same creating step and differ only in the default options they hand over. The wording of
 * the question depends on how many home pages are active and inactive.
 */
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { escape as escapeHtml } from 'es-toolkit/string'
import { Button } from 'kits/buttons/buttonIndex'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { useTranslation } from '~/_translate/TranslationContext'
import { type PluginDetails, PluginType } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { HomePageComponentType, type HomePageLayout } from '~/plugins/HomePage/HomePageLayout'
import { CreateNewHomepageWarningMessage } from './CreateNewHomepageWarningMessage'
import { getDefaultDesignTemplate } from './getDefaultDesignTemplate'

interface CreateNewHomePageButtonProps {
  redesignPlugins: PluginDetails[]
  /** Whether there is nothing else to do: beside the editor of a page, that page's button to save is the main one. */
  isMain: boolean
}

/** Makes another home page, after a question where there are several. It gets all plugins. */
export function CreateNewHomePageButton({ redesignPlugins, isMain }: CreateNewHomePageButtonProps) {
  const { openModal } = useModal()
  const { translate } = useTranslation()
  const { app_logo, app_name } = useAppSettings()
  // Nothing is stored at this point: the options are only what the creating dialog starts from.
  const create = (defaultOptions: HomePageLayout) =>
    openModal(ModalTypes.createPlugin, { title: 'Create new Homepage' }, { type: PluginType.HomePage, defaultOptions })

  const createFromTemplate = () => {
    const designTemplate = getDefaultDesignTemplate({
      logoUrl: app_logo,
      // the phrase is HTML, the name isn't
      headerText: translate('home_welcome_header', { appname: escapeHtml(app_name) }),
      homeIntroParagraph: translate('home_intro_paragraph'),
    })
    // The id is made anew at each call, so two pages made from the template don't share one.
    const design = { id: crypto.randomUUID(), type: HomePageComponentType.builderContent, props: { designTemplate } }
    create({ isNewDesign: true, background: {}, content: [design] })
  }

  const ask = () => {
    const pages = redesignPlugins.filter(({ type }) => type === PluginType.HomePage)
    // Two active pages and one inactive give 2 and 1, and the warning with both counts is shown.
    // One active page alone gives 1 and 0, and the plain question is shown, as it is with no page
    // at all.
    const activeCount = pages.filter(({ active }) => active).length
    const inactiveCount = pages.length - activeCount
    const closeQuestion = openModal(
      ModalTypes.confirmAction,
      { title: 'Create new Homepage' },
      {
        message:
          activeCount && inactiveCount ? (
            <CreateNewHomepageWarningMessage {...{ activeCount, inactiveCount }} />
          ) : (
            'Do you want to create new homepage from scratch or design template'
          ),
        confirmButtonText: 'Create empty',
        confirmAction: () => void create({ isNewDesign: true }),
        thirdButtonText: 'Create from template',
        thirdAction() {
          // The question is closed first, so that it doesn't stay open along with the creating
          // dialog. The closer is already assigned, as this runs on a click.
          closeQuestion()
          createFromTemplate()
        },
      },
    )
  }
  return (
    <Button
      tertiary={!isMain}
      withBorder={!isMain}
      width="fit-content"
      text="Create new Homepage"
      rightIcon={faPlus}
      onClick={ask}
    />
  )
}
