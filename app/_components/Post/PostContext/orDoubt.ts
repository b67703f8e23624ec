import type { Store } from 'kits/react-tools/createStore'
import { inDoubt } from '~/graphql/client/failurePhrase'
import type { PostContextState } from './PostContextState'

/** Who can't read anything after a lost answer doesn't know yet whether the post has arrived. */
export const orDoubt = <Answer>({ get }: Pick<Store<PostContextState>, 'get'>, reading: Promise<Answer>) =>
  reading.catch((failure) => {
    throw get().unanswered ? inDoubt : failure
  })
