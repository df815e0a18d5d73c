internal import Expo
import React

/// What the generated ReactNativeDelegate builds upon.
class BaseReactNativeDelegate: ExpoReactNativeFactoryDelegate {
  override func createRootViewController() -> UIViewController {
    RootViewController()
  }
}
