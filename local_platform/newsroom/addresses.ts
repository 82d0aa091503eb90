import { writeJson } from '~/core/src/models/json';

/** Stands for the platform's own host in the sample data. */
export const sampleHost = 'sample.newsroom.test';

/** JSON text that names the real host in place of the sample's. */
export const writeFor = (host: string, value: unknown): string => writeJson(value).replaceAll(sampleHost, host);

export const addressOf = (path: string): string => `http://${sampleHost}/${path}`;
export const portrait = (seed: number): string => addressOf(`pictures/avatar/${seed}.svg`);
export const scene = (seed: number): string => addressOf(`pictures/scene/${seed}.svg`);
export const sampleVideo = addressOf('media/sample.webm');
export const sampleAudio = addressOf('media/sample.wav');
