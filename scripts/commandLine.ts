import { type ParseArgsConfig, parseArgs } from 'node:util';

/** Ends the process without a stack trace. For mistakes in the command line. */
export function exitWithError(message: string): never {
  console.error(message);
  process.exit(1);
}

/**
 * Returns the arguments of the command. If they contain `--help`, prints the help instead; if one is unknown, prints an
 * error. Both end the process, so call this before anything else.
 */
export function readArguments<Config extends ParseArgsConfig>(help: string, config?: Config) {
  const args = process.argv.slice(2);
  if (args.includes('--help') || args.includes('-h')) {
    console.log(help);
    process.exit();
  }
  try {
    return parseArgs(config);
  } catch (error) {
    // The rest of Node's message explains how to pass arguments that start with "-".
    const [message] = (error as Error).message.split('. ');
    return exitWithError(`${message}. Add --help to see the options.`);
  }
}

/** Parses the params of a screen. */
export function readParams(json = '{}'): object {
  try {
    return JSON.parse(json);
  } catch {
    return exitWithError(
      `The params must be JSON in single quotes, such as '{"itemId": 10102}', not ${json}`,
    );
  }
}
