namespace Kestrova;

/// <summary>A booster beside the loadout. A click opens the booster screen at it.</summary>
public sealed class BoosterPanel : Component
{
    public static void BuildAll(SceneObject panel)
    {
        var list = panel.Column(8);
        foreach (var gift in BoosterOffer.Available)
            list.EmptyButton(gift.pk).Height(60).Owner.Add<BoosterPanel>().OnInatialize(gift);
    }

    /// <summary>Fills the row of a booster. A check shows that the next mission uses it.</summary>
    public void OnInatialize(GiftStaticData giftData)
    {
        var button = Get<Button>()!;
        var line = Owner.Row(14).Pad(16, 0).Fill();
        var displayInfo = EnhancementSlotButton.FindDisplayInfo(giftData);
        var ownedCount = PersistentDataManager.GetNumGifts(giftData.pk);
        var colour = ownedCount > 0 ? Look.PrimaryText : Look.MutedText;
        line.Icon(Utility.GetSpriteType(giftData.type), 32, colour);
        line.Text(displayInfo?.nameKey ?? "", colour: colour).Grow();
        if (PersistentDataManager.IsBoosterEquiped(giftData.type))
            line.Icon("check", 26, Look.Good);

        line.Text($"{ownedCount}", Font.Emphasis, colour).Named("Held");
        button.Tip = displayInfo?.descriptionKey;
        button.Clicked = () =>
        {
            PersistentDataManager.currentBooster = giftData.pk;
            RUDID_PanelManager.GoToState(CanvasEnhancementScreen.Name);
        };
    }
}
