// Taken apart piece by piece, what a worker holds goes more slowly than Jest waits, which then speaks of a leak.
process.once('exit', () => process.exit());

// biome-ignore lint/correctness/noUndeclaredDependencies: it comes with Jest.
module.exports = require('jest-environment-node').TestEnvironment;
