import { writeJson } from '~/core/src/models/json';

/** A placeholder for the platform's own host in the sample data. */
export const sampleHost = 'sample.newsroom.test';

/** Converts to JSON, with the real host instead of the placeholder. */
export const writeFor = (host: string, value: unknown): string => writeJson(value).replaceAll(sampleHost, host);

export const addressOf = (path: string): string => `http://${sampleHost}/${path}`;
export const portrait = (seed: number): string => addressOf(`pictures/avatar/${seed}.svg`);
export const scene = (seed: number): string => addressOf(`pictures/scene/${seed}.svg`);
export const sampleVideo = addressOf('media/sample.webm');
export const sampleAudio = addressOf('media/sample.wav');
