namespace Kestrova;

/// Offers another build while the game starts. Getting it leaves the offer open: whoever comes back without it faces it
/// again.
public sealed partial class ForceUpdatePopUp_UGUI : Component
{
    sealed class Offer
    {
        public string Title = "", Body = "", NoLabel = "", YesLabel = "", BuildVersion = "";
        public Action? YesResponse, NoResponse;
    }

    static readonly PerGame<Offer> offer = new();

    /// The installed version and the offered one: "1.4.2|1.5.0".
    public static string buildVersion => offer.Value.BuildVersion;

    /// For the next popup. The texts are keys.
    public static void SetPopUpInformation(string title, string body, Action yesResponse, Action noResponse, string noLabel,
        string yesLabel, string buildVersion)
    {
        var next = offer.Value;
        (next.Title, next.Body, next.NoLabel, next.YesLabel) = (title, body, noLabel, yesLabel);
        (next.YesResponse, next.NoResponse, next.BuildVersion) = (yesResponse, noResponse, buildVersion);
    }

    protected override void OnStarted() => HVProgressBar.HideProgressBar();

    void Accept()
    {
        offer.Value.YesResponse?.Invoke();
        HVProgressBar.ShowFrameProgressBar();
    }

    void Refuse()
    {
        Owner.Destroy();
        offer.Value.NoResponse?.Invoke();
        HVProgressBar.ShowFrameProgressBar();
    }
}
