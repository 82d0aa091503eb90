/** Passes the bytes of a response to `take` as they arrive. */
export async function readBody(
  body: Response['body'],
  take: (bytes: Uint8Array<ArrayBuffer>) => unknown,
): Promise<void> {
  const reader = body?.getReader();
  for (let next = await reader?.read(); next?.value; next = await reader?.read()) await take(next.value);
}
