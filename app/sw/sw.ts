// The service worker. The page registers none yet: the build holds it ready, and index.html removes those of earlier
// releases.
import { router } from './router'
import { worker } from './worker'

worker().addEventListener('fetch', router.handle)
