import { faCircleNotch } from '@fortawesome/free-solid-svg-icons/faCircleNotch'
import { Icon, type IconDefinition } from 'kits/icons/iconIndex'
import { useAction } from 'kits/toasts/toastIndex'
import { downloadAsMember } from '~/_helpers/downloadAsMember'
import type { PhraseError } from '~/_translate/PhraseError'

interface MemberDownloadProps {
  icon: IconDefinition
  label: string
  /** On the tenant's main domain, without keys. */
  path: string
  fileName: string
  /** What is said when there is nothing to be had. */
  failure: PhraseError
}

/** Saves what the tenant puts together for its members only, which may take a while. */
export function MemberDownload({ icon, label, path, fileName, failure }: MemberDownloadProps) {
  const { run, running } = useAction({ failure: 'toast' })
  const download = () =>
    downloadAsMember(path, fileName).catch(() => {
      throw failure
    })
  return (
    <Icon
      icon={running ? faCircleNotch : icon}
      spin={running}
      label={label}
      aria-busy={running}
      onClick={() => run(download)}
    />
  )
}
