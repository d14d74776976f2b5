/*
 * Lists the platforms in an order that matters: BXManager.IsConnected counts WIN_PHONE_8_0 and
 * later values as connected.
 */
namespace Brevix;

public enum BXRuntimePlatform { GOOGLE_ANDROID, AMAZON_ANDROID, IOS, WIN_PHONE_8_0, WIN_PHONE_8_1, WIN_STORE_APPS_8_1 }
