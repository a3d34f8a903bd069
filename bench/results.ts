/*
 * Collects samples strictly one after another and turns them into rows with a target. Pairs from
 * `alternate` go to `ratio`, which compares medians, and its rows go to `isMet` and `formatTable`.
 */
import times from 'lodash/times'

/** One row of the table. It is met while `value` is no more than `limit`. */
export type Result = { title: string; value: number; limit: number; unit: '×' | ' MB' | ''; detail?: string }

/**
 * Sorts a copy, so the caller's order stays. Four samples give a middle of 1.5, so indexes 1 and 2
 * are averaged; five give 2, and that sample is averaged with itself. No samples give NaN.
 */
export function median(samples: number[]): number {
  const sorted = [...samples].sort((a, b) => a - b)
  const middle = (sorted.length - 1) / 2
  return ((sorted[Math.floor(middle)] ?? NaN) + (sorted[Math.ceil(middle)] ?? NaN)) / 2
}

export async function repeat<Sample>(count: number, take: () => Promise<Sample>): Promise<Sample[]> {
  const samples: Sample[] = []
  // Each sample is awaited before the next starts, so they never compete with each other. A
  // rejected one ends the series.
  for (const next of times(count, () => take)) samples.push(await next())
  return samples
}

export type Pair<Value> = { subject: Value; baseline: Value }

/** Samples the two in turn, so that whatever else the machine is doing slows both alike. */
export function alternate<Side, Sample>(
  count: number,
  sides: Pair<Side>,
  take: (side: Side) => Promise<Sample>,
) {
  return repeat(count, async () => ({
    subject: await take(sides.subject),
    baseline: await take(sides.baseline),
  }))
}

/**
 * Medians of 30 and 20 give a value of 1.5 and the detail `30 ms / 20 ms`; `unit` shapes only that
 * detail.
 */
export function ratio(
  title: string,
  limit: number,
  samples: Pair<number>[],
  unit: 'ms' | 'MB' = 'ms',
): Result {
  const subject = median(samples.map((sample) => sample.subject))
  const baseline = median(samples.map((sample) => sample.baseline))
  const format = (amount: number) => `${amount.toFixed(unit === 'ms' ? 0 : 1)} ${unit}`
  return {
    title,
    limit,
    value: subject / baseline,
    unit: '×',
    detail: `${format(subject)} / ${format(baseline)}`,
  }
}

/**
 * A NaN value compares as false, so it counts as missed.
 */
export const isMet = ({ value, limit }: Result) => value <= limit

/** The results as a Markdown table. */
export function formatTable(results: Result[]): string {
  const header = ['Measure', 'Median', 'Target', 'Met', 'From']
  const rows = results.map((result) => [
    result.title,
    `${result.unit ? result.value.toFixed(2) : result.value}${result.unit}`,
    `≤ ${result.limit}${result.unit}`,
    isMet(result) ? 'yes' : 'MISSED',
    result.detail ?? '',
  ])
  const widths = header.map((_, column) =>
    Math.max(...[header, ...rows].map((row) => row[column]?.length ?? 0)),
  )
  return [header, widths.map((width) => '-'.repeat(width)), ...rows]
    .map((row) => `| ${row.map((cell, column) => cell.padEnd(widths[column] ?? 0)).join(' | ')} |`)
    .join('\n')
}
