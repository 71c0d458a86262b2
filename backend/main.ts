/*
 * Starts the local backend from environment settings, prints its URL, and on failure sets exit
 * code 1.
 */
import { createBackend } from './server';

const { PORT = '4010', HOST = '127.0.0.1', APP_DIR, BUNDLER } = process.env;

createBackend({ appDir: APP_DIR, bundler: BUNDLER })
  .listen({ port: Number(PORT), host: HOST })
  .then((url) => console.log(`The local backend listens at ${url}`))
  .catch((error) => {
    console.error(error.message);
    process.exitCode = 1;
  });
