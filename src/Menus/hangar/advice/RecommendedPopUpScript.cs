namespace Kestrova;

/// <summary>Explains a mission's advice to players who meet it for the first time.</summary>
[Templates]
public sealed class RecommendedPopUpScript : Q_Panel
{
    const string Name = "RecommendedPopUp_UGUI";
    const string IsSeen = "RecommendationExplained";

    static readonly Template view = new(RUDID_PanelManager.Templates + Name, o =>
    {
        var it = o.Add<RecommendedPopUpScript>();
        var panel = o.Popup("Label_AdviceHint", 560);
        panel.Paragraph("Label_AdviceHintDesc", Look.Text);
        panel.Answers().Button("Label_GOT_IT", kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked = it.OnClose;
    });

    public static void OpenOnce()
    {
        if (Prefs.Has(IsSeen))
            return;

        Prefs.Set(IsSeen, 1);
        RUDID_PanelManager.ActivatePopUp(Name);
    }

    protected override void OnStarted() => MessageManagerScript.OnChangeRecommendationSortingLayerEvent(true);

    /// <summary>However it was closed.</summary>
    protected override void OnDestroyed() => MessageManagerScript.OnChangeRecommendationSortingLayerEvent(false);
}
