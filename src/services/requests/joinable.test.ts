/*
 * Checks that calls of one customer share a pending load, while a change of customer starts
 * another.
 */
import { TokenService } from '@/engine/session/TokenService';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { join, joinable } from './joinable';

const signIn = (userId: number) => UserInfoService.getInstance().saveUserInfo({ userId });

test('joins a load of the same customer, and none that another one has left behind', async () => {
  // Without a token presentCustomer gives '' for everybody, and the second customer would join the
  // first one's load.
  jest.spyOn(TokenService.getInstance(), 'getTokenCache').mockReturnValue('token');
  const answers: ((text: string) => void)[] = [];
  const load = joinable(() => new Promise<string>((answer) => answers.push(answer)));
  const ask = () => join(load, load);

  signIn(1);
  void ask();
  void ask();
  expect(answers).toHaveLength(1);

  // The first load is still pending here.
  signIn(2);
  const own = ask();
  expect(answers).toHaveLength(2);
  answers[1]?.('theirs');
  expect(await own).toBe('theirs');
});
