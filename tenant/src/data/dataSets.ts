/** Lists that forms let members choose from. Values are numbers, but clients write them as text. */
export const createDataSets = () => [
  {
    id: 1,
    name: 'Harbours',
    values: ['Kiel', 'Oslo', 'Gothenburg', 'Turku', 'Tallinn', 'Visby'].map((name, place) => ({
      name,
      value: [10, 9, 100, 21, 3, 45][place]!,
    })),
  },
]
