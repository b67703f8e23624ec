import { faBroom } from '@fortawesome/free-solid-svg-icons/faBroom'
import { faDatabase } from '@fortawesome/free-solid-svg-icons/faDatabase'
import { DescriptionTooltip } from 'kits/content/DescriptionTooltip'
import { LocalStorageKey } from 'kits/session-native/LocalStorageKey'
import { useLocalStorage } from 'kits/settings-theme/useLocalStorage'
import { usePersistor } from '~/graphql/client/PersistorContext'
import { AdminButton } from './AdminButton'

const PERSIST = 'Persist your data on refresh'
const PURGE = 'Purge your persisted data'

/** For developers: whether a reload finds the cache as it was. */
export function CacheButtons() {
  const persistor = usePersistor()
  const [isKept, setIsKept] = useLocalStorage(LocalStorageKey.persist, false)

  const toggle = () => {
    setIsKept(!isKept)
    if (isKept) return persistor?.pause()
    persistor?.resume()
    void persistor?.persist() // by itself it waits for the next change
  }
  return (
    <>
      <DescriptionTooltip title={PERSIST}>
        <AdminButton icon={faDatabase} label={PERSIST} isSwitch isSelected={isKept} onClick={toggle} />
      </DescriptionTooltip>
      <DescriptionTooltip title={PURGE}>
        <AdminButton icon={faBroom} label={PURGE} onClick={() => void persistor?.purge()} />
      </DescriptionTooltip>
    </>
  )
}
