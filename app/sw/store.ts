import { clear, createStore } from 'idb-keyval'

/** The answers that the service worker keeps on the device. */
export const store = createStore('GraphQL-Cache', 'PostResponses')

/** For the page, whenever the session becomes another member's. */
export const clearStore = () => clear(store)
