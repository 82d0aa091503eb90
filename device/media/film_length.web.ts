/** The length of a video in seconds; 0 if its metadata isn't loaded within a second. */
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
