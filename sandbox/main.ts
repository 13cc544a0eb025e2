import { createSandbox } from './createSandbox';

const port = Number(process.env.VELK_SANDBOX_PORT ?? 4100);
const sandbox = createSandbox({
  application: { address: `http://localhost:${port + 1}` },
  report: (line) => console.log(line),
});

sandbox.listen(port).then(
  () => console.log(`The sandbox listens on http://localhost:${port}`),
  () => {
    console.error(`Port ${port} is in use. Set VELK_SANDBOX_PORT to a free one.`);
    process.exitCode = 1;
  },
);
