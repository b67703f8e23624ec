/*
 * Shows the image address of a mini app, links to the tools needed, and a list of commands to
 * copy. The address is read from the app's metadata and passed to containerCommands, which fills
 * it into the commands. Nothing is changed here, so the only button closes the dialog, and neither
 * accountId nor onSuccess is used.
 */
import { InputLabel } from 'kits/form-controls/formControlsIndex'
import { OutsideLink } from '~/_components/Buttons'
import { HorizontalLine } from '~/_components/FormElements/HorizontalLine'
import { PreFormattedWithCopy } from '~/_components/PreFormattedWithCopy/PreFormattedWithCopy'
import { Translate } from '~/_translate/Translate'
import { CONFIG } from '~/config/config'
import { containerCommands } from './containerCommands'
import { CopiedValues } from './dialogParts'
import type { MiniAppDialogProps } from './MiniAppDialogProps'

/** The container of a mini app, and the commands with which developers work on it. */
export default function MiniappDockerDetails({ app, closeModal }: MiniAppDialogProps) {
  // An app without metadata or without an image gives an empty string, so that containerCommands,
  // which splits the address, still receives a string.
  const image: string = app.metadata?.ecr_image_url ?? ''
  return (
    <CopiedValues closeModal={closeModal}>
      <PreFormattedWithCopy label={<Translate id="container_url" />} text={image} />
      <HorizontalLine styles={{ margin: 0 }} />
      <div>
        <Translate id="docker_cheat_sheet" />{' '}
        <OutsideLink href={CONFIG.containerToolUrl}>{CONFIG.containerToolUrl}</OutsideLink>
      </div>
      <div>
        <InputLabel>
          <Translate id="docker_install_links_label" />
        </InputLabel>
        <div>
          <OutsideLink href={CONFIG.awsToolHelpUrl}>Install AWS CLI</OutsideLink>
        </div>
        <div>
          <OutsideLink href={CONFIG.containerToolHelpUrl}>Install Docker CE CLI</OutsideLink>
        </div>
      </div>
      <HorizontalLine styles={{ margin: 0 }} />
      {containerCommands(image).map(([phrase, command]) => (
        <PreFormattedWithCopy key={phrase} label={<Translate id={phrase} />} text={command} />
      ))}
    </CopiedValues>
  )
}
