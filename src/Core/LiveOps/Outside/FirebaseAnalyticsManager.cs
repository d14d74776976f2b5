namespace Kestrova;

/// <summary>Nothing in the game uses this. Tells the platform's analytics class what players do, each event with its own parameters.</summary>
public sealed class FirebaseAnalyticsManager : SingletonManager<FirebaseAnalyticsManager>
{
    static readonly string[] lessons = ["1_Jump", "2_Skid", "3_Left", "4_Right"];

    public static FirebaseAnalyticsManager SharedInstance =>
        Exists ? Get! : new SceneObject("FireBaseAnalyticsManager").Add<FirebaseAnalyticsManager>();

    protected override void OnCreated()
    {
        Owner.KeepAcrossScenes();
        base.OnCreated();
    }

    public void SendAnalyticEvent(string name) => SendAnalyticEvent(name, []);
    public void SendAnalyticEvent(string name, Dictionary<string, string> pairs) => HVFirebaseManager.LogFirebaseAnalyticEvent(name, pairs);

    public void SendAnalyticEvent(string name, string parameter, string? value)
    {
        if (string.IsNullOrEmpty(value))
            Game.Current.Log.Error($"#### FirebaseAnalyticsManager -> EventName {name}, ParamName {parameter} value is Null");

        SendAnalyticEvent(name, new() { [parameter] = value ?? "" });
    }

    public void SendAnalyticEvent_tutorial_begin() => SendAnalyticEvent("tutorial_begin");
    public void SendAnalyticEvent_tutorial_complete() => SendAnalyticEvent("tutorial_complete");

    /// <summary><paramref name="stage"/> counts from 1.</summary>
    public void SendAnalyticEvent_FTUE(int stage) => SendAnalyticEvent("FTUE", "FTUETap", lessons.ElementAtOrDefault(stage - 1));
    public void SendAnalyticEvent_LegalStage(A_LegalStage stage) => SendAnalyticEvent("Agreement", "AgreementTap", $"{stage}");
    public void SendAnalyticEvent_ShopStage(A_ShopStages stage) => SendAnalyticEvent("Shop", "ShopTap", $"{stage}");
    public void SendAnalyticEvent_HomeTap(A_HomeTap tap) => SendAnalyticEvent("Home", "HomeTap", $"{tap}");
    public void SendAnalyticEvent_IAP(string id) => SendAnalyticEvent("PurchaseSuccess", "Product_id", id);
    public void SendAnalyticEvent_unlock_achievement(string id) => SendAnalyticEvent("unlock_achievement", "achievement_id", id);
    public void SendAnalyticEvent_UserConsent_Accept(string id) => SendAnalyticEvent("UserConsent_Accept", "test", id);
    public void SendAnalyticEvent_User_Age(int age) => SendAnalyticEvent("User_Age", "Age", $"{age}");
    public void SendAnalyticsEvent_UserLevel(int level) => SendAnalyticEvent("User_Level", "Level", $"{level}");

    public void SendAnalyticsEvent_select_content(string type, string id) =>
        SendAnalyticEvent("select_content", new() { ["content_type"] = type, ["item_id"] = id });

    public void SendAnalyticsEvent_FreePowerUp(string tap, string reward) =>
        SendAnalyticEvent("FreePowerUp", new() { ["UserTap"] = tap, ["ItemName"] = reward });
}
