package newsroom.wechat

import com.tencent.mm.opensdk.openapi.WXAPIFactory
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class WeChatModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("WeChat")
    AsyncFunction("registerApp") { appId: String, _: String ->
      WXAPIFactory.createWXAPI(appContext.reactContext, appId, true).registerApp(appId)
    }
  }
}
