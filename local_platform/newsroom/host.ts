/** Stands for the platform's own host in the sample data; every reply names the real one in its place. */
export const sampleHost = 'sample.newsroom.test';
