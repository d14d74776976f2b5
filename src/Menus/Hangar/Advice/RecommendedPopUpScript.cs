namespace Kestrova;

/// <summary>Explains a mission's advice to players who meet it for the first time.</summary>
[InitializedAtStart]
public sealed class RecommendedPopUpScript : Q_Panel
{
    const string Name = "RecommendedPopUp_UGUI";
    const string SeenKey = "RecommendationExplained";

    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + Name, o =>
    {
        var dialog = o.Add<RecommendedPopUpScript>();
        var panel = o.Popup("Label_AdviceHint", 560);
        panel.Paragraph("Label_AdviceHintDesc", Look.PrimaryText);
        panel.Answers().Button("Label_GOT_IT", kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked = dialog.OnClose;
    });

    public static void OpenOnce()
    {
        if (Prefs.Has(SeenKey))
            return;

        Prefs.Set(SeenKey, 1);
        RUDID_PanelManager.ActivatePopUp(Name);
    }

    protected override void OnStarted() => MessageManagerScript.OnChangeRecommendationSortingLayerEvent(isAbovePopup: true);

    /// <summary>Runs however the popup is closed.</summary>
    protected override void OnDestroyed() => MessageManagerScript.OnChangeRecommendationSortingLayerEvent(isAbovePopup: false);
}
