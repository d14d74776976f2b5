/*
 * Draws one drone or weapon as a row in a hangar list. Build creates the tile with its picture,
 * marks and texts, then calls Refresh, which sets all that depends on the player's progress.
 * Refresh can be called again after a purchase or an upgrade, as it reads everything from Gear
 * anew. The tier text is written only once, in Build.
 */
namespace Kestrova;

/// A line of the hangar's lists: a drone or a weapon, how good it is, and whether the player has it.
public sealed class GearCard : Component
{
    const float PictureWidth = 108, Faint = .45f;

    LatePicture picture = null!;
    Text name = null!, rating = null!, tiers = null!;
    SceneObject price = null!, lockIcon = null!, maxOutIcon = null!;

    public GearStaticData Gear { get; private set; } = null!;
    public Button Button => Get<Button>()!;

    public static GearCard Build(SceneObject list, GearStaticData gear)
    {
        var row = list.Tile(gear.pk).Height(112).Owner;
        return row.Add<GearCard>(it =>
        {
            it.Gear = gear;
            it.picture = row.LatePicture().At(14, 12).Size(PictureWidth, 88);
            // Lock and star share one spot, which works because the lock needs an item that isn't
            // owned and the star one that is.
            it.lockIcon = row.Icon("lock", 28, Look.Text2).At(14, 10).Owner;
            it.maxOutIcon = row.Icon("star", 28, Look.Amber).At(14, 10).Owner;
            // The picture ends at 14 + 108 = 122 and the words start at 108 + 28 = 136, which
            // leaves 14 between them.
            var words = row.Column(2).Left(PictureWidth + 28).Right(16).Top(12).Bottom(10);
            it.name = words.Text(gear.nameKey, Font.Value);
            var line = words.Row(6);
            it.rating = line.Text("", Font.Small, Look.Text2).Named("Rating").Grow();
            it.tiers = line.Text(gear.Tiers(), Font.Small, Look.Text3);
            it.price = words.Row(18).Named("Price");
            // Has to come last, since it writes to all the parts made above.
            it.Refresh();
        });
    }

    public void Refresh()
    {
        var (isOwned, isTop) = (Gear.IsOwned, Gear.IsOwned && Gear.IsFullyUpgraded);
        (lockIcon.Active, maxOutIcon.Active, price.Active) = (!isOwned, isTop, !isOwned);
        picture.Path = Gear.Picture();
        picture.Shade = isOwned ? 1 : Faint;
        name.Colour = isOwned ? Look.Text : Look.Text2;
        rating.Value = Gear.Rating();
        // Prices are added again below, so the old ones must go first or each refresh would double
        // them.
        Utility.DestroyTransformChild(price);
        // Amounts of 0 are left out, and each remaining price is checked alone, so one can be
        // marked too dear while another is not.
        foreach (var entry in Gear.price.GetCurrencyList.Where(entry => entry.getValue > 0))
            price.Price(Utility.GetCurrencySprite(entry.CType), Utility.Amount(entry.getValue), new(20, Weight.SemiBold))
                .IsTooDear = !PersistentDataManager.CanPurchase(entry.CType, entry.getValue);
    }
}
