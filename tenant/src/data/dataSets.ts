interface DataSet {
  id: number
  name: string
  /** Clients write them as text, numbers included. */
  values: { name: string; value: string | number }[]
}

/** Lists that forms let members choose from. */
export const createDataSets = (): DataSet[] => [
  {
    id: 1,
    name: 'Harbours',
    values: ['Kiel', 'Oslo', 'Gothenburg', 'Turku', 'Tallinn', 'Visby'].map((name, place) => ({
      name,
      value: [10, 9, 100, 21, 3, 45][place]!,
    })),
  },
  {
    id: 2,
    name: 'Languages',
    values: ['English', 'Estonian', 'Finnish', 'German', 'Swedish'].map((name) => ({ name, value: name })),
  },
]
