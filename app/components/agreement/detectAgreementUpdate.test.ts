import { getStore, setStore } from 'app/core/storage/deviceStore';
import { createBackendFetch } from 'app/testing/createBackendFetch';
import { createBackend } from 'backend/server';
import { detectAgreementUpdate } from './detectAgreementUpdate';

const MINUTE = 60_000;

test('asks for consent again once a new version has taken effect', async () => {
  const backend = createBackend();
  globalThis.fetch = createBackendFetch(backend);
  const agreeAndCheck = async () => {
    await setStore('isNotFirstLogin', true);
    await detectAgreementUpdate();
    return getStore('isNotFirstLogin');
  };
  const { agreements } = backend.state;

  expect(await agreeAndCheck()).toBe(false);
  expect(await agreeAndCheck()).toBe(true);
  agreements[6].take_effect_date = Date.now() + MINUTE;
  expect(await agreeAndCheck()).toBe(true);
  agreements[6].take_effect_date = Date.now() - MINUTE;
  expect(await agreeAndCheck()).toBe(false);
  expect(await agreeAndCheck()).toBe(true);
});

test("a failed check doesn't ask for consent again", async () => {
  const backend = createBackend();
  globalThis.fetch = createBackendFetch(backend);
  backend.state.faults.push({ path: '/api/quorvel/shop/agreements/effect', status: 500 });
  await setStore('isNotFirstLogin', true);
  await expect(detectAgreementUpdate()).rejects.toMatchObject({ status: 500 });
  expect(await getStore('isNotFirstLogin')).toBe(true);
});
