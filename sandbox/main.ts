import { runSandbox } from './runSandbox';

/** The sandbox alone, for an application that was started elsewhere, as on a phone. */
const port = Number(process.env.VELK_SANDBOX_PORT ?? 4100);
const application = { address: `http://localhost:${port + 1}` };

runSandbox({ application, report: (line) => console.log(line) }, port).then(
  () => console.log(`The sandbox listens on http://localhost:${port}`),
  () => {
    console.error(`Port ${port} is in use. Set VELK_SANDBOX_PORT to a free one.`);
    process.exitCode = 1;
  },
);
