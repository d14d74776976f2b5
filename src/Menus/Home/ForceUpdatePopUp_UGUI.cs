namespace Kestrova;

/// <summary>Offers another build while the game starts. The popup stays open while players get the build, since they may come back without it.</summary>
[InitializedAtStart]
public sealed class ForceUpdatePopUp_UGUI : BootStripBase
{
    sealed record OfferedUpdate(DialogOptions Offer, string Versions);

    static readonly Popup<OfferedUpdate> popup = new("ForceUpdatePopUp_UGUI", (o, update) =>
    {
        var offer = update.Offer;
        var dialog = o.Add<ForceUpdatePopUp_UGUI>(p => p.offer = offer);
        var panel = o.Popup(offer.Title);
        panel.Paragraph(offer.Body, Look.PrimaryText);
        var answers = panel.Answers();
        var mayBeSkipped = offer.NoLabel.Contains("Skip");   // any other refusal ends the game, which the back key never does
        answers.Button(offer.NoLabel, key: mayBeSkipped ? Key.Escape : Key.None).Named("No").Clicked += dialog.Refuse;
        answers.Button(offer.YesLabel, kind: ButtonKind.Main, key: Key.Enter).Named("Yes").Grow().Clicked += dialog.Accept;
    });

    DialogOptions offer = null!;

    /// <summary>The installed version and the offered one: "1.4.2|1.5.0".</summary>
    public static string buildVersion => popup.Next.Versions;

    /// <summary>Sets what the next popup says. The texts are keys.</summary>
    public static void SetPopUpInformation(string title, string body, Action yesResponse, Action noResponse, string noLabel,
        string yesLabel, string buildVersion) => popup.Next = new(new()
    {
        Title = title, Body = body, Yes = yesResponse, No = noResponse, NoLabel = noLabel, YesLabel = yesLabel,
    }, buildVersion);

    protected override void OnStarted() => HVProgressBar.HideProgressBar();

    void Accept()
    {
        offer.Yes?.Invoke();
        HVProgressBar.ShowFrameProgressBar();   // a sign that the game is busy
    }

    void Refuse()
    {
        Owner.Destroy();
        offer.No?.Invoke();
        HVProgressBar.ShowFrameProgressBar();
    }
}
