import UIKit

/// SwiftUI owns the wallet's window and opens its links. This one only lays a cover over it while the wallet
/// is inactive, so that the list of open applications shows no card number.
class SceneDelegate: UIResponder, UIWindowSceneDelegate {
    private var cover: UIWindow?

    func sceneWillResignActive(_ scene: UIScene) {
        guard let scene = scene as? UIWindowScene else { return }
        let mark = UIImageView(image: UIImage(named: "Mark"))
        mark.contentMode = .center
        mark.backgroundColor = UIColor(named: "Ground")
        let screen = UIViewController()
        screen.view = mark
        let window = UIWindow(windowScene: scene)
        window.rootViewController = screen
        // Above the pages of other services too, where a card is typed.
        window.windowLevel = .alert + 1
        window.isHidden = false
        cover = window
    }

    func sceneDidBecomeActive(_ scene: UIScene) {
        cover?.isHidden = true
        cover = nil
    }
}
