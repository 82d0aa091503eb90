import ExpoModulesCore
import UserNotifications

public class NoticesModule: Module {
  public func definition() -> ModuleDefinition {
    Name("Notices")
    AsyncFunction("ask") { () async throws -> Bool in
      try await UNUserNotificationCenter.current().requestAuthorization(options: [.alert, .badge, .sound])
    }
  }
}
