type JsonResponse = { ok: boolean; status: number; json: () => Promise<unknown> }

/** A GET request that fails when the whole answer, body included, has not arrived in time. */
export async function fetchWithTimeout(url: string, milliseconds: number): Promise<JsonResponse> {
  const controller = new AbortController()
  const timer = setTimeout(() => controller.abort(), milliseconds)
  try {
    const response = await fetch(url, { signal: controller.signal })
    const body = await response.text()
    return { ok: response.ok, status: response.status, json: async (): Promise<unknown> => JSON.parse(body) }
  } finally {
    clearTimeout(timer)
  }
}
