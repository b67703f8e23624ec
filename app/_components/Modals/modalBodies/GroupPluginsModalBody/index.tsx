/*
 * Shows the plugins of a group with a note on where they are managed, and a button that closes the
 * dialog. The plugins can be searched but not changed here.
 */
import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { InformationLabel } from '~/_components/FormElements/InformationLabel'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { Translate } from '~/_translate/Translate'
import { LinkColumn } from '../GroupLinks/LinkColumn'
import { PluginList } from './PluginList'

interface GroupPluginsModalBodyProps extends ModalBodyProps {
  groupId: number
  /**
   * Null and undefined both become 0. LinkList would otherwise show no number for null, and count
   * the loaded entries for undefined.
   */
  pluginCount?: number | null
}

/** The plugins that a group gives its members. */
export default function GroupPluginsModalBody({ groupId, pluginCount, closeModal }: GroupPluginsModalBodyProps) {
  return (
    <LinkColumn>
      <InformationLabel text="Please use the plugin creator tool to manage plugins for this group" />
      <PluginList groupId={groupId} pluginCount={pluginCount ?? 0} />
      <ModalButtons style={{ justifyContent: 'space-between' }}>
        <Button tertiary width="fit-content" text={<Translate id="close" />} onClick={closeModal} />
      </ModalButtons>
    </LinkColumn>
  )
}
