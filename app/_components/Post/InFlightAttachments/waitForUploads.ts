/*
 * Turns the store's changes into a promise for forms, by looking at all uploads anew after each
 * change.
 */
import type { Store } from 'kits/react-tools/createStore'
import { PhraseError } from '~/_translate/PhraseError'
import type { InFlightAttachments } from './createInFlightAttachments'

const nextChange = (stores: Pick<Store<object>, 'subscribe'>[]) =>
  new Promise<void>((done) => {
    // Expects `subscribe` not to call back at once, when `ends` has no value yet. The first change
    // ends all subscriptions, so none pile up over the rounds.
    const ends = stores.map(({ subscribe }) =>
      subscribe(() => {
        for (const end of ends) end()
        done()
      }),
    )
  })

/** Resolves once no file is on its way any more, and rejects when one has failed. */
export async function waitForUploads(store: Store<InFlightAttachments>) {
  while (store.get().hasPendingFileUploads) {
    const uploads = store.get().pendingFileItems.map(({ upload }) => upload)
    const error = uploads.map((upload) => upload.get().error).find(Boolean)
    if (error) throw new PhraseError(error, 'The file could not be uploaded.')
    await nextChange([store, ...uploads])
  }
}
