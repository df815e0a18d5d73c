internal import Expo
import React

/// What the generated ReactNativeDelegate builds upon.
class BaseReactNativeDelegate: ExpoReactNativeFactoryDelegate {
  override func createRootViewController() -> UIViewController {
    RootViewController()
  }

  override func customize(_ rootView: UIView) {
    super.customize(rootView)
    if #available(iOS 27.0, *) {
      rootView.addGestureRecognizer(HeaderTapGuard(target: nil, action: nil))
    }
  }
}
