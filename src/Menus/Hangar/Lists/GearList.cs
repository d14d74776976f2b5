namespace Kestrova;

/// <summary>All drones, or the weapons for a slot. One of them is chosen, and the rest of the hangar follows it.</summary>
public abstract class GearList : CanvasBase
{
    /// <summary>With more cards the list scrolls, and leaves room for its bar.</summary>
    const int VisibleCardCount = 6;
    const float Gap = 8;
    const float ScrollBarWidth = 12;

    SceneObject list = null!;
    Text heading = null!;
    Text count = null!;
    readonly List<GearCard> cards = [];

    protected abstract void Choose(GearStaticData gear);
    protected abstract bool IsEquipped(GearStaticData gear);

    /// <summary>Builds the panel: title, count, and a list that scrolls.</summary>
    public void Build()
    {
        FadeInWhenShown();
        var head = Owner.PanelHead().Pad(8, 0);
        heading = head.Text("", Font.PanelTitle).Named("Title").Grow();
        count = head.Text("", Font.Label, Look.SecondaryText).Named("Count");
        list = Owner.Pad(16, 8, 16, 16).List(Gap);
        list.Scroll().MaxHeight = VisibleCardCount * (GearCard.Height + Gap) - Gap;
    }

    /// <summary>Fills the list. Gear that the player owns comes first.</summary>
    protected void Fill(string title, IEnumerable<GearStaticData> gear, GearStaticData? chosen)
    {
        Utility.DestroyTransformChild(list);
        cards.Clear();
        foreach (var item in gear.OrderBy(item => item.GetSortedIndex()))
        {
            var card = GearCard.Build(list, item);
            card.Button.Clicked = () => OnClick(card);
            cards.Add(card);
        }

        heading.Value = title;
        list.Right(cards.Count > VisibleCardCount ? ScrollBarWidth : 0);
        Refresh();
        Mark(chosen);
    }

    protected void Mark(GearStaticData? chosen)
    {
        foreach (var card in cards)
            card.Button.IsChosen = card.Gear == chosen;

        After(0, Reveal);   // by then the cards have their places
    }

    void Reveal()
    {
        if (cards.Find(card => card.Button.IsChosen)?.Get<Rectangle>() is { } rectangle)
            list.Scroll().Reveal(rectangle);
    }

    void OnClick(GearCard card)
    {
        if (card.Button.IsChosen)
            return;

        Rudid4HVA.InfoRudidWeapon("Equipment", card.Gear, isEquip: false);
        Mark(card.Gear);
        Choose(card.Gear);
    }

    protected override void RegisterListeners()
    {
        Listen(MessageManagerScript.OnRudidEquipped, (_, _, _) => Refresh());
        Listen(MessageManagerScript.OnWeaponEquipped, (_, _, _) => Refresh());
        Listen(MessageManagerScript.OnUnlockWeaponUpgrade, (_, _) => Refresh());
        Listen(MessageManagerScript.OnReturnUpgradeCallBack, _ => Refresh());
        Listen(MessageManagerScript.OnRudidFullUpgrade, _ => Refresh());
        Listen(MessageManagerScript.OnWeaponFullUpgrade, _ => Refresh());
        Listen(MessageManagerScript.OnCurrencyAdjust, Refresh);
    }

    void Refresh()
    {
        cards.ForEach(card => card.Refresh(IsEquipped(card.Gear)));
        count.Value = LocalizationPlatform.FormatText("Label_OwnedOf", $"{cards.Count(card => card.Gear.IsOwned)}", $"{cards.Count}");
    }
}
