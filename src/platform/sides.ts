/** Takes part in type checks alone: it fails where a browser side lacks what its Android side offers. */
type Offers<AndroidSide, BrowserSide extends AndroidSide> = [AndroidSide, BrowserSide];

/** Every pair of the folder: its test finds one that is missing here. */
export type Sides = {
  /**
   * The test finds a name by its layout: exactly two spaces before it and a colon right after it.
   * A pair spread over several lines still counts once, because its inner lines are indented
   * further.
   */
  accessibilitySettings: Offers<
    typeof import('./accessibilitySettings'),
    typeof import('./accessibilitySettings.web')
  >;
  applicationPackage: Offers<
    typeof import('./applicationPackage'),
    typeof import('./applicationPackage.web')
  >;
  biometricProbe: Offers<typeof import('./biometricProbe'), typeof import('./biometricProbe.web')>;
  biometricStore: Offers<typeof import('./biometricStore'), typeof import('./biometricStore.web')>;
  cameraPermission: Offers<
    typeof import('./cameraPermission'),
    typeof import('./cameraPermission.web')
  >;
  controlKeys: Offers<typeof import('./controlKeys'), typeof import('./controlKeys.web')>;
  coveredScreen: Offers<typeof import('./coveredScreen'), typeof import('./coveredScreen.web')>;
  datePicker: Offers<typeof import('./datePicker'), typeof import('./datePicker.web')>;
  deviceIdentity: Offers<typeof import('./deviceIdentity'), typeof import('./deviceIdentity.web')>;
  fileDigest: Offers<typeof import('./fileDigest'), typeof import('./fileDigest.web')>;
  fileSystem: Offers<typeof import('./fileSystem'), typeof import('./fileSystem.web')>;
  fingerArea: Offers<typeof import('./fingerArea'), typeof import('./fingerArea.web')>;
  focus: Offers<typeof import('./focus'), typeof import('./focus.web')>;
  focusView: Offers<typeof import('./focusView'), typeof import('./focusView.web')>;
  /**
   * The test sorts by character code, where capitals come before small letters. So `focusView`
   * stands before `focusedField`, and the other order would fail.
   */
  focusedField: Offers<typeof import('./focusedField'), typeof import('./focusedField.web')>;
  gallery: Offers<typeof import('./gallery'), typeof import('./gallery.web')>;
  identityCheck: Offers<typeof import('./identityCheck'), typeof import('./identityCheck.web')>;
  idleTime: Offers<typeof import('./idleTime'), typeof import('./idleTime.web')>;
  imageCache: Offers<typeof import('./imageCache'), typeof import('./imageCache.web')>;
  inAppBrowser: Offers<typeof import('./inAppBrowser'), typeof import('./inAppBrowser.web')>;
  keyboardClosing: Offers<
    typeof import('./keyboardClosing'),
    typeof import('./keyboardClosing.web')
  >;
  lightSensor: Offers<typeof import('./lightSensor'), typeof import('./lightSensor.web')>;
  links: Offers<typeof import('./links'), typeof import('./links.web')>;
  location: Offers<typeof import('./location'), typeof import('./location.web')>;
  mouseSwipes: Offers<typeof import('./mouseSwipes'), typeof import('./mouseSwipes.web')>;
  nativeWindow: Offers<typeof import('./nativeWindow'), typeof import('./nativeWindow.web')>;
  packagedImage: Offers<typeof import('./packagedImage'), typeof import('./packagedImage.web')>;
  pdfView: Offers<typeof import('./pdfView'), typeof import('./pdfView.web')>;
  /**
   * The browser side imports its props from the Android side, so a change to `PhotoCameraProps` or
   * to the handle reaches both components at once.
   */
  photoCamera: Offers<typeof import('./photoCamera'), typeof import('./photoCamera.web')>;
  /**
   * The browser's `onForegroundMessage` passes its listener `true` where Android's passes a
   * boolean. That fits, as a listener that takes either value also takes `true`. Exported types
   * such as `PushData` aren't compared, because `typeof import` holds values alone.
   */
  pushMessaging: Offers<typeof import('./pushMessaging'), typeof import('./pushMessaging.web')>;
  /**
   * Signatures are all that is compared. That Android's `readQrImage` also discards the picture it
   * read doesn't show in the type.
   */
  qrImage: Offers<typeof import('./qrImage'), typeof import('./qrImage.web')>;
  /**
   * The browser side never reads `torch`, yet it passes: its parameter has the whole
   * `QrScannerProps` type, so callers may still set it.
   */
  qrScanner: Offers<typeof import('./qrScanner'), typeof import('./qrScanner.web')>;
  /**
   * Android's side declares its control as a `ComponentType`, which a function component fits.
   * Under the type of React Native's own class, the browser's function would fail.
   */
  refreshControl: Offers<typeof import('./refreshControl'), typeof import('./refreshControl.web')>;
  rejectionTracking: Offers<
    typeof import('./rejectionTracking'),
    typeof import('./rejectionTracking.web')
  >;
  screenCapture: Offers<typeof import('./screenCapture'), typeof import('./screenCapture.web')>;
  /**
   * The check reaches into the exported object: a method missing from the browser's `secureStore`,
   * or a `getItemSync` that returned a promise, would fail it.
   */
  secureStore: Offers<typeof import('./secureStore'), typeof import('./secureStore.web')>;
  /**
   * Parameters count too: one more required parameter on the browser side would fail, while one
   * fewer would pass.
   */
  share: Offers<typeof import('./share'), typeof import('./share.web')>;
  signOnBrowser: Offers<typeof import('./signOnBrowser'), typeof import('./signOnBrowser.web')>;
  systemAlert: Offers<typeof import('./systemAlert'), typeof import('./systemAlert.web')>;
  systemBack: Offers<typeof import('./systemBack'), typeof import('./systemBack.web')>;
  textFont: Offers<typeof import('./textFont'), typeof import('./textFont.web')>;
  textLines: Offers<typeof import('./textLines'), typeof import('./textLines.web')>;
  touchArea: Offers<typeof import('./touchArea'), typeof import('./touchArea.web')>;
  touchFilter: Offers<typeof import('./touchFilter'), typeof import('./touchFilter.web')>;
  updates: Offers<typeof import('./updates'), typeof import('./updates.web')>;
  walletService: Offers<typeof import('./walletService'), typeof import('./walletService.web')>;
  webView: Offers<typeof import('./webView'), typeof import('./webView.web')>;
};
