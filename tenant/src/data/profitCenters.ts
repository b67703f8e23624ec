const places = ['Kiel', 'Oslo', 'Bergen', 'Gothenburg', 'Klaipeda']
const trades = ['Tickets', 'Freight', 'Galley', 'Workshop', 'Cabins', 'Duty-free', 'Port services']
const segments = ['Passengers', 'Goods']

/** Where the organisation earns its money: the same for each member. */
export const profitCenters = Array.from({ length: 70 }, (_, place) => ({
  id: place + 1,
  name: `${trades[place % trades.length]} ${places[Math.floor(place / trades.length) % places.length]}${place < 35 ? '' : ' II'}`,
  segmentCategory: 'Ferries',
  segment: segments[place % segments.length]!,
}))
