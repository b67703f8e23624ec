/*
 * Offers a button, away from mobile screens, that fetches a member's report and hands it to the
 * spreadsheet builder, which saves the file. Both steps go through `run`, so a failure of either
 * ends in a toast.
 */
import { faDownload } from '@fortawesome/free-solid-svg-icons/faDownload'
import { Button } from 'kits/buttons/buttonIndex'
import { useMobileDesktopMedia } from 'kits/settings-theme/useMobileDesktopMedia'
import { useAction } from 'kits/toasts/toastIndex'
import { Translate } from '~/_translate/Translate'
import { useProfileReport } from '~/graphql/hooks/rooms/query/useProfileReport'
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'

/** A spreadsheet of what the member takes part in. */
export function DownloadProfileReportButton({ user }: { user: MemberProfile }) {
  const { isMobile } = useMobileDesktopMedia()
  const { getProfileReport } = useProfileReport()
  const { run } = useAction({ failure: 'toast' })
  // Stands after the hooks, since React needs the same hooks called at each render, also when the
  // screen's size changes.
  if (isMobile) return null

  const download = async () => {
    // Both start together: the builder and its spreadsheet library load only on a press, and
    // loading them doesn't delay the request. If either fails, nothing is built.
    const [answer, { constructProfileXLS }] = await Promise.all([
      getProfileReport({ userId: user.id }),
      import('./constructProfileXLS'),
    ])
    // A null report becomes an empty object, which still gives a file: three sheets with headings
    // alone.
    await constructProfileXLS(answer.getProfileReport ?? {})
  }
  return (
    <Button
      tertiary
      width="fit-content"
      withBorder
      rightIcon={faDownload}
      text={<Translate id="download_profile_report" />}
      onClick={() => run(download)}
    />
  )
}
