namespace Kestrova;

/// <summary>One reward on a card: its icon, how much it is, and its name.</summary>
public class BaseRewardItem : Component
{
    /// <summary>The card's size, compared with a card of the usual height.</summary>
    public float ScaleFactor = 1;

    /// <summary>Shows the amount. Replace it to let the amount run up: call the given action with shares from 0 to 1.</summary>
    public Action<Action<float>> AnimateAmount = show => show(1);

    public void OnInit(RewardItem item)
    {
        var column = Owner.Column(2, Align.Centre);
        var isGear = item is RudidRewadItem or WeaponRewardItem;
        var icon = item.GetIcon();
        if (GetTexture(item) is { } picture)
            column.Box("Picture").Size(150, isGear ? 92 : 46 * ScaleFactor).Add<Image>(i => i.Picture = picture);
        else
            column.Icon(icon, 46 * ScaleFactor, Look.GetIconColour(icon, Look.PrimaryText));

        if (!isGear)
        {
            var amount = column.Text("", Font.Large.Scaled(ScaleFactor), item._quantity > 0 ? Look.PrimaryText : Look.MutedText).Named("Amount");
            AnimateAmount(share => amount.Value = $"+{Utility.FormatAmount(share < 1 ? (int)(item._quantity * share) : item._quantity)}");
        }

        column.Text(NameOf(item), Font.Small, Look.SecondaryText);
    }

    /// <summary>A picture that takes the icon's place; null for the icon.</summary>
    protected virtual Picture? GetTexture(RewardItem item) => null;

    public static string NameOf(RewardItem item) => item switch
    {
        CurrencyRewardItem currency => UGUI.GetRewardName(currency._currencyType),
        EnergyRewardItem => UGUI.GetRewardName(CurrencyType.Energy),
        _ => UGUI.GetRewardName(item._type, item._itemName),
    };
}
