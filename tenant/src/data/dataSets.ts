export interface DataSetValue {
  /** Counted over all data sets, and never given twice. */
  id: number
  name: string
  /** Clients write it as text, numbers included. */
  value: string | number
  /** Further pairs, in whatever form they came. */
  options?: unknown
}
export interface DataSet {
  id: number
  name: string
  description: string
  values: DataSetValue[]
}

const lists: [name: string, description: string, values: [name: string, value: string | number][]][] = [
  [
    'Harbours',
    'Where our ships call',
    [
      ['Kiel', 10],
      ['Oslo', 9],
      ['Gothenburg', 100],
      ['Turku', 21],
      ['Tallinn', 3],
      ['Visby', 45],
    ],
  ],
  ['Languages', '', ['English', 'Estonian', 'Finnish', 'German', 'Swedish'].map((name) => [name, name])],
  [
    'Routes',
    'By the codes of their harbours',
    [
      ['Kiel - Oslo', 'KEL-OSL'],
      ['Turku - Tallinn', 'TKU-TLL'],
      ['Gothenburg - Visby', 'GOT-VBY'],
    ],
  ],
]

/** Lists that forms let members choose from. */
export function createDataSets(): DataSet[] {
  let id = 0
  return lists.map(([name, description, values], place) => ({
    id: place + 1,
    name,
    description,
    values: values.map(([label, value]) => ({ id: ++id, name: label, value })),
  }))
}
