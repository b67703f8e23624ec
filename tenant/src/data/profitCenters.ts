const trades = ['Tickets', 'Freight', 'Galley', 'Workshop', 'Cabins', 'Duty-free', 'Port services']
const places = ['Kiel', 'Oslo', 'Bergen', 'Gothenburg', 'Klaipeda', 'Gdynia', 'Turku', 'Riga', 'Visby', 'Helsinki']

/** Where the organisation earns its money: the same for each member. */
export const profitCenters = places
  .flatMap((place) => trades.map((trade) => `${trade} ${place}`))
  .map((name, index) => ({ id: index + 1, name, segmentCategory: 'Ferries', segment: 'Passengers' }))

export interface Acknowledgement {
  email: string
  userId: number
  postId: number
  [field: string]: unknown
}
