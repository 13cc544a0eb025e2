import type { PackageChange } from './withChangedPackages';

/**
 * When one of two fingers leaves a scrolling page, React Native may ask Android for the one that is gone,
 * which ends the application. All touches pass here. React Native 0.87 doesn't need this.
 */
export const withoutTouchCrashes: PackageChange = {
  file: 'react-native-gesture-handler/android/src/main/java/com/swmansion/gesturehandler/react/RNGestureHandlerRootView.kt',
  from: `  override fun dispatchTouchEvent(event: MotionEvent) = if (rootViewEnabled && rootHelper!!.dispatchTouchEvent(event)) {
    true
  } else {
    super.dispatchTouchEvent(event)
  }`,
  to: `  override fun dispatchTouchEvent(event: MotionEvent) = try {
    (rootViewEnabled && rootHelper!!.dispatchTouchEvent(event)) || super.dispatchTouchEvent(event)
  } catch (error: IllegalArgumentException) {
    Log.w(ReactConstants.TAG, error)
    true
  }`,
  fault: 'can crash when one of two fingers leaves a scrolling page',
};
