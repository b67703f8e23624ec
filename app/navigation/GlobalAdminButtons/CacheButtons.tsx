/*
 * Ties a stored flag to the persistor of the Apollo cache: the first button flips the flag and
 * starts or stops the writing, the second deletes what has been written. Without a persistor the
 * calls do nothing.
 */
import { faBroom } from '@fortawesome/free-solid-svg-icons/faBroom'
import { faDatabase } from '@fortawesome/free-solid-svg-icons/faDatabase'
import { LocalStorageKey } from 'kits/session-native/LocalStorageKey'
import { useLocalStorage } from 'kits/settings-theme/useLocalStorage'
import { useTranslate } from '~/_translate/useTranslate'
import { usePersistor } from '~/graphql/client/PersistorContext'
import { AdminButton } from './AdminButton'

/** For developers: whether a reload finds the cache as it was. */
export function CacheButtons() {
  const persistor = usePersistor()
  const [isKept, setIsKept] = useLocalStorage(LocalStorageKey.persist, false)

  const toggle = () => {
    // isKept still holds the value from before the click for the rest of this function, so a true
    // below means that keeping has just been switched off.
    setIsKept(!isKept)
    if (isKept) return persistor?.pause()
    persistor?.resume()
    void persistor?.persist() // by itself it waits for the next change
  }
  return (
    <>
      <AdminButton
        icon={faDatabase}
        label="Persist your data on refresh"
        isSwitch
        isSelected={isKept}
        onClick={toggle}
      />
      <AdminButton
        icon={faBroom}
        label={useTranslate({ id: 'purge_persisted_data', defaultText: 'Purge your persisted data' })}
        onClick={() => void persistor?.purge()}
      />
    </>
  )
}
