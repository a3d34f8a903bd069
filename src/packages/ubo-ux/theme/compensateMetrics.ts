type Compensation = { paddingTop?: number; marginTop?: number; marginBottom?: number }

/** Browsers let glyphs overshoot their line, so there is nothing to make up for. */
export const compensateMetrics: (overshoot: number) => Compensation = () => ({})
