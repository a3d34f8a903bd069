const TEXT_TYPE = /json|html|javascript/

/** The sandbox writes its own addresses with "localhost", which on a real phone would be the phone itself. */
export async function withPublicHost(response: Response, host: string): Promise<Response> {
  if (host === 'localhost') return response
  const rename = (text: string) => text.replaceAll('//localhost:', `//${host}:`)

  const headers = new Headers([...response.headers])
  const location = headers.get('location')
  if (location) headers.set('location', rename(location))
  headers.delete('content-length')

  const isText = TEXT_TYPE.test(headers.get('content-type') ?? '')
  const body = isText ? rename(await response.text()) : await response.arrayBuffer()
  return new Response(response.status === 204 ? null : body, { status: response.status, headers })
}
