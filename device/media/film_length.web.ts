/** The length in seconds of the film at an address, as far as it can be known within a second; else 0. */
export async function filmLength(url: string): Promise<number> {
  const film = document.createElement('video');
  film.preload = 'metadata';
  film.src = url;
  await new Promise((done) => {
    film.onloadedmetadata = done;
    setTimeout(done, 1000);
  });
  const { duration } = film;
  film.removeAttribute('src');
  return Number.isFinite(duration) ? duration : 0;
}
