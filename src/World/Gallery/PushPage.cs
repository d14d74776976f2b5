using HVPlugins;

namespace Kestrova.World;

/// <summary>What a push service would learn of this device, were one named in the settings.</summary>
[InitializedAtStart]
static class PushPage
{
    static readonly Scene scene = new("Gallery/push", () => new SceneObject("Push").Add<DemoSceneScript>());

    sealed class DemoSceneScript : Component
    {
        static string GameId => Settings.Text("amazonPushGameId");

        protected override void OnStarted()
        {
            AmazonPushNotificationManager.Initialize(GameId);
            AmazonPushNotificationManager.RegisterForPushNotifications();
            Owner.Screen();
            Owner.Plate(PlateKind.Plain).Fill();
            var panel = Owner.Panel("Push notes", GameId == "" ? "No service is named" : GameId).Width(900);
            Show(panel, "Version of the game", AmazonPushNotificationManager.GetAppVersion());
            Show(panel, "Device", AmazonPushNotificationManager.GetDeviceModel());
            Show(panel, "Maker", AmazonPushNotificationManager.GetDeviceManufacturer());
            Show(panel, "System", AmazonPushNotificationManager.GetDeviceAndroidOSVersion());
            Show(panel, "Language", AmazonPushNotificationManager.GetDeviceLocale());
            Show(panel, "Registration", "waiting", out var registration);
            Listen(AmazonPushNotificationManager.OnRegistrationIdReceived, _ => registration.Value = "done");
        }

        static void Show(SceneObject panel, string name, string fact) => Show(panel, name, fact, out _);

        static void Show(SceneObject panel, string name, string fact, out Text text)
        {
            var row = panel.Row();
            row.Text(name, colour: Look.SecondaryText).Grow();
            text = row.Text(fact, Font.Emphasis);
        }
    }
}
