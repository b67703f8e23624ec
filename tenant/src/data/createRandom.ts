/** The same numbers in each tenant: whole ones below `limit`. */
export function createRandom(seed: number) {
  let state = seed
  return (limit: number) => {
    state = (state * 48_271) % 2_147_483_647
    return state % limit
  }
}
