namespace Kestrova;

/// <summary>What the shop gives for watching video ads.</summary>
[InitializedAtStart]
public sealed class D_Panel_OfferPopup : Q_Panel
{
    public const string Name = "OfferPopup_UGUI";

    /// <summary>Entries of the configuration that are looked at.</summary>
    const int Max_Count = 3;

    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + Name, o =>
    {
        var dialog = o.Add<D_Panel_OfferPopup>();
        var panel = o.Popup("Label_FreeOffers", 1080, close: () => dialog.ExitPanel());
        dialog.m_container = panel.Row(Look.Gap, justify: Align.Centre).Named("Offers");
        dialog.OnInitOfferWall();
    });

    SceneObject m_container = null!;

    /// <summary>Adds a card for each offer that is paid with a video. The offer wall itself (<see cref="FREE_OFFER.tapjoy"/>) is left out.</summary>
    public void OnInitOfferWall()
    {
        foreach (var (index, (name, amount)) in HVGameVariable.Instance.OfferDict.Take(Max_Count).Index())
        {
            var kind = Utility.OfferWall(name);
            if (kind != FREE_OFFER.tapjoy)
                AddOfferObj(kind, amount, index);
        }
    }

    void AddOfferObj(FREE_OFFER kind, int amount, int index) => FreeOfferItem.Build(m_container, kind, amount).Named($"Offer_{index + 1}");

    protected override void OnFrame()
    {
        if (Keys.TakePress(Key.Escape))
            ExitPanel();
    }

    public override void ExitPanel(params string[] parameters) => OnClose();
}
