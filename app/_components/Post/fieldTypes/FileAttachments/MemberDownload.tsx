import { faCircleNotch } from '@fortawesome/free-solid-svg-icons/faCircleNotch'
import { Icon, type IconDefinition } from 'kits/icons/iconIndex'
import { useRunning } from 'kits/react-tools/useRunning'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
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
  const { run, isRunning } = useRunning()
  const { enqueueError } = useErrorSnackbar()
  const download = () => downloadAsMember(path, fileName).catch(() => enqueueError(failure))
  return (
    <Icon
      icon={isRunning ? faCircleNotch : icon}
      spin={isRunning}
      label={label}
      aria-busy={isRunning}
      onClick={() => run(download)}
    />
  )
}
