/*
 * Explains that syncs are managed on another page and offers a button that leads there. The
 * paragraph takes its id from the enclosing modal, if there is one.
 */
import { faArrowRight } from '@fortawesome/free-solid-svg-icons/faArrowRight'
import { Button } from 'kits/buttons/buttonIndex'
import { useEnclosingModal } from 'kits/editor/modals/modalIndex'
import { Column, T6 } from 'kits/settings-theme/themeIndex'
import { useNavigate } from 'react-router'
import { useMakeWayForRoute } from '~/_components/Modals/useMakeWayForRoute'
import { Translate } from '~/_translate/Translate'
import { routes } from '~/navigation/routes'

/** Leads to where the group's directory is synchronised. */
export default function GroupSyncModalBody({ syncSettingId }: { syncSettingId?: number | null }) {
  useMakeWayForRoute()
  const navigate = useNavigate()
  // With the id 7, the address ends in "?syncSettingId=7#external-sync". As navigate may return a
  // promise, void discards it and the click handler returns nothing.
  const go = () => void navigate(`${routes.memberManagement}?syncSettingId=${syncSettingId}#external-sync`)
  return (
    <Column gap={1}>
      <T6 as="p" id={useEnclosingModal()?.textId}>
        <Translate id="syncs_are_managed_on_the_external_sync_page" />
      </T6>
      <Button text={<Translate id="take_me_there" />} rightIcon={faArrowRight} onClick={go} />
    </Column>
  )
}
