using SkiaSharp;

namespace Kestrova;

/// <summary>A line of the hangar's lists: a drone or a weapon, how good it is, and whether the player has it.</summary>
public sealed class GearCard : Component
{
    public const float Height = 115;
    const float PictureWidth = 132;
    const float DimmedOpacity = 0.8f;

    static readonly Font priceFont = new(20, Weight.SemiBold);

    LatePicture picture = null!;
    Text name = null!;
    Text rating = null!;
    Image mark = null!;
    SceneObject gilding = null!;
    SceneObject equipped = null!;
    IconAmount[] prices = [];

    public GearStaticData Gear { get; private set; } = null!;
    public Button Button => Get<Button>()!;

    public static GearCard Build(SceneObject list, GearStaticData gear)
    {
        var row = list.EmptyButton(gear.pk).Height(Height).Owner;
        return row.Add<GearCard>(card =>
        {
            card.Gear = gear;
            card.gilding = row.Gradient(Look.Gold.Alpha(0.22f), Look.Gold.Alpha(0), across: true).Fill().Owner;
            card.picture = row.LatePicture().At(10, 14).Size(PictureWidth, 88);
            card.mark = row.Icon("lock", 22).At(12, 10);
            var words = row.Column(4).Left(PictureWidth + 20).Right(14);
            var upper = words.Row(6);
            var lower = words.Row(6);
            card.name = upper.Text(gear.nameKey, Font.Emphasis).Grow();
            card.name.Wraps = true;
            card.equipped = upper.Icon("check", 26, Look.Good).Owner;
            card.rating = lower.Text("", Font.Small, Look.SecondaryText).Named("Rating").Grow();
            card.prices = [upper.IconAmount("cash", "", priceFont), lower.IconAmount("gold", "", priceFont)];
        });
    }

    public void Refresh(bool isEquipped)
    {
        var isOwned = Gear.IsOwned;
        var isTop = Gear.IsOwned && Gear.IsFullyUpgraded;
        gilding.Active = isTop && Gear.IsMaxOut;
        equipped.Active = isEquipped;
        mark.Owner.Active = !isOwned || isTop;
        (mark.Icon, mark.Colour) = GetMark();
        picture.Path = Gear.GetPicturePath();
        picture.Opacity = isOwned ? 1 : DimmedOpacity;
        name.Colour = isOwned ? Look.PrimaryText : Look.SecondaryText;
        rating.Value = Gear.FormatRating();
        var chapters = Gear.FormatUsableChapters();
        var tip = chapters == "" ? null : chapters;
        Button.Tip = isEquipped ? "Label_Equipped" : tip;
        ShowPrices(isOwned ? [] : Gear.price.GetPayablePrices());
    }

    (string Icon, SKColor Colour) GetMark()
    {
        if (!Gear.IsOwned)
            return ("lock", Look.MutedText);

        return Gear.IsMaxOut ? ("trophy", Look.Gold) : ("star", Look.Amber);
    }

    void ShowPrices(List<Currency> costs)
    {
        foreach (var (i, price) in prices.Index())
        {
            price.Owner.Active = i < costs.Count;
            if (!price.Owner.Active)
                continue;

            var cost = costs[i];
            price.Icon = Utility.GetCurrencySprite(cost.CType);
            price.Amount = Utility.FormatAmount(cost.getValue);
            price.IsTooExpensive = !PersistentDataManager.CanPurchase(cost.CType, cost.getValue);
        }
    }
}
