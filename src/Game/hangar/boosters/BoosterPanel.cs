/*
 * Fills a panel with a grid of booster tiles, four to a row, each of which leads to the booster
 * screen.
 */
namespace Kestrova;

/// A short way to a booster.
public sealed class BoosterPanel : Component
{
    public static void BuildAll(SceneObject panel)
    {
        var grid = panel.Grid(100, 100, gap: 10, columns: 4);
        // A booster type without an entry in the static data gets no tile.
        foreach (var type in GiftStaticData.boosterGifts)
            if (StaticDataFinder.GetGift($"{type}") is { } gift)
                grid.Tile(gift.pk, ButtonKind.Slot).Owner.Add<BoosterPanel>().OnInatialize(gift);
    }

    public void OnInatialize(GiftStaticData giftData)
    {
        var button = Get<Button>()!;
        Owner.Icon(Utility.GetSpriteType(giftData.type), 44, Look.Text);
        // A count of 0 shows no badge.
        if (PersistentDataManager.GetNumGifts(giftData.pk) is > 0 and var held)
            Owner.Badge($"{held}");
        button.Tip = EnhancementSlotButton.AttributeOf(giftData)?.nameKey;
        button.Clicked = () =>
        {
            // Set before the switch, so that the choice is in place when the booster screen comes
            // up.
            PersistentDataManager.currentBooster = giftData.pk;
            RUDID_PanelManager.GoToState(CanvasEnhancementScreen.Name);
        };
    }
}
