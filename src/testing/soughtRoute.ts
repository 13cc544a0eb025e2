import { frontRoute } from './openScreen';

/** The route that was asked for last, also where `openAlone` has no such screen. */
export function soughtRoute(): { name?: string; params?: object } {
  const complaints = jest.mocked(console.error).mock.calls.flatMap(([text]) => {
    const [, payload] = /payload (\{.*\}) was not handled/.exec(String(text)) ?? [];
    return payload ? [JSON.parse(payload)] : [];
  });
  return complaints.at(-1) ?? frontRoute();
}
