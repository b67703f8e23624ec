/*
 * Shows one mini app as a row with its cover, progress and status, and a footer that opens into
 * FooterActions. The row is memoized, so the callbacks it is given should keep their identity
 * between renders. When the app was just created, an effect leads the member to the row and then
 * reports back, so that the owner can clear the mark.
 */
import { ownValue } from 'kits/react-tools/ownValue'
import { styled, T7 } from 'kits/settings-theme/themeIndex'
import { memo, useEffect, useId, useRef } from 'react'
import { Cover } from '~/_components/ListItems/Base/Cover'
import { Footer } from '~/_components/ListItems/Base/Footer/Footer'
import { ProgressRow } from '~/_components/SharedDashboardComponents/ProgressRow'
import { isBusyElsewhere, leadTo } from '~/_helpers/leadTo'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import type { MiniApp as MiniAppRecord } from '~/graphql/hooks/miniApps/query/useMiniApps'
import { ListItem } from '~/navigation/SplitPane'
import { FooterActions } from './FooterActions'

const Id = styled(T7)(({ theme }) => ({ color: theme.color.neutral[500], lineHeight: '1.5rem' }))

/**
 * From the type of an app to the id of the phrase that names its framework. Types without an entry
 * are shown by their own name.
 */
const frameworks: Partial<Record<string, string>> = { php: 'php_brevanto', zip_frontend: 'sketch_upload' }

interface MiniAppProps {
  app: MiniAppRecord
  accountId: number
  /** It was just created: the member is led to it, once. */
  isMade: boolean
  onLedTo: () => void
  onDeleted: () => void
}

/** A mini app, which opens into what can be done with it. */
export const MiniApp = memo(function MiniApp({ app, accountId, isMade, onLedTo, onDeleted }: MiniAppProps) {
  const { id, name, status, progress, type, pluginDetails } = app
  // Ties the name in the row to the footer, so that the footer's button can be told apart from
  // those of other rows, as in "Show details and actions Tugs".
  const nameId = useId()
  const row = useRef<HTMLDivElement>(null)
  // Runs after the row is in the document, so row.current is set. The first button inside the row
  // is the target handed to leadTo.
  useEffect(() => {
    if (!isMade) return
    // Someone who is already busy elsewhere, for instance typing in the next dialog, is left
    // there. onLedTo is called all the same, so that the row doesn't pull them over later.
    if (!isBusyElsewhere()) leadTo(row.current!, row.current!.querySelector('button'))
    onLedTo()
  }, [isMade, onLedTo])
  // With the type "php" the phrase is looked up by its id. With an unlisted type framework is
  // undefined, and the type itself is the default text.
  const framework = ownValue(frameworks, type)
  const frameworkName = useTranslate({ id: framework ?? '', defaultText: type ?? '' })
  return (
    <ListItem border ref={row}>
      <ProgressRow
        cover={<Cover type="miniApp" size={80} coverUrl={pluginDetails?.[0]?.custom_config_code?.iconUrl} />}
        name={name}
        nameId={nameId}
        action={<Id>{id}</Id>}
        about={<Translate id="smart_base_framework" extraProps={{ framework: frameworkName }} />}
        completed={progress?.completed ?? 0}
        total={progress?.total ?? 0}
        label={<Translate id="smart_miniapp_status" extraProps={{ status }} />}
      />
      <Footer
        rowNameId={nameId}
        showLabel={<Translate id="show_miniapp_details_and_actions" />}
        hideLabel={<Translate id="hide_miniapp_details_and_actions" />}
      >
        {(opened) => <FooterActions opened={opened} miniAppId={id} accountId={accountId} onDeleted={onDeleted} />}
      </Footer>
    </ListItem>
  )
})
