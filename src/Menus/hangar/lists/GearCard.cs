namespace Kestrova;

/// <summary>A line of the hangar's lists: a drone or a weapon, how good it is, and whether the player has it.</summary>
public sealed class GearCard : Component
{
    public const float Height = 115;
    const float PictureWidth = 132;
    const float DimmedShade = 0.8f;

    static readonly Font priceFont = new(20, Weight.SemiBold);

    LatePicture picture = null!;
    Text name = null!;
    Text rating = null!;
    Image mark = null!;
    SceneObject gilding = null!;
    SceneObject equipped = null!;
    Price[] prices = [];

    public GearStaticData Gear { get; private set; } = null!;
    public Button Button => Get<Button>()!;

    public static GearCard Build(SceneObject list, GearStaticData gear)
    {
        var row = list.Tile(gear.pk).Height(Height).Owner;
        return row.Add<GearCard>(card =>
        {
            card.Gear = gear;
            card.gilding = row.Shade(Look.Gold.Alpha(0.22f), Look.Gold.Alpha(0), across: true).Fill().Owner;
            card.picture = row.LatePicture().At(10, 14).Size(PictureWidth, 88);
            card.mark = row.Icon("lock", 22).At(12, 10);
            var words = row.Column(4).Left(PictureWidth + 20).Right(14);
            var upper = words.Row(6);
            var lower = words.Row(6);
            (card.name = upper.Text(gear.nameKey, Font.Value).Grow()).Wraps = true;
            card.equipped = upper.Icon("check", 26, Look.Good).Owner;
            card.rating = lower.Text("", Font.Small, Look.Text2).Named("Rating").Grow();
            card.prices = [upper.Price("cash", "", priceFont), lower.Price("gold", "", priceFont)];
        });
    }

    public void Refresh(bool isEquipped)
    {
        var isOwned = Gear.IsOwned;
        var isTop = Gear.IsOwned && Gear.IsFullyUpgraded;
        (gilding.Active, equipped.Active, mark.Owner.Active) = (isTop && Gear.IsMaxOut, isEquipped, !isOwned || isTop);
        (mark.Icon, mark.Colour) = !isOwned ? ("lock", Look.Text3) : Gear.IsMaxOut ? ("trophy", Look.Gold) : ("star", Look.Amber);
        (picture.Path, picture.Shade) = (Gear.Picture(), isOwned ? 1 : DimmedShade);
        (name.Colour, rating.Value) = (isOwned ? Look.Text : Look.Text2, Gear.Rating());
        Button.Tip = isEquipped ? "Label_Equipped" : Gear.Chapters() is { Length: > 0 } chapters ? chapters : null;
        var cost = isOwned ? [] : Gear.price.Payable();
        foreach (var (i, price) in prices.Index())
            if (price.Owner.Active = i < cost.Count)
                (price.Icon, price.Amount, price.IsTooDear) = (Utility.GetCurrencySprite(cost[i].CType),
                    Utility.Amount(cost[i].getValue), !PersistentDataManager.CanPurchase(cost[i].CType, cost[i].getValue));
    }
}
