using static Kestrova.RecommendationAction;

namespace Kestrova;

partial class RecommendedScript
{
    static readonly Font words = new(20, Weight.SemiBold);

    public static void Build(SceneObject list, StructMissionRequirementData row)
    {
        if (GearOf(row) is not { } gear)
            return;
        var tile = list.Tile(gear.pk).Height(56);
        tile.Owner.Add<RecommendedScript>(it =>
        {
            (it.m_data, it.gear) = (row, gear);
            (tile.Clicked, tile.Tip) = (() => GearPlace.Show(gear), "Label_ToHangar");
            it.Show(tile.Owner.Row(12).Pad(14, 0, 4, 0).Fill());
        });
    }

    void Show(SceneObject line)
    {
        var action = m_data.m_ActionRequired;
        var icon = gear is WeaponStaticData weapon ? Utility.GetSpriteType(weapon.type) : "drone";
        line.Icon(icon, 28, action == NoAction ? Look.Text2 : Look.Amber);
        line.Text(gear.nameKey, words).Grow();
        if (action == NoAction)
        {
            line.Text(GearTexts.Number(m_data.m_currentrating), words, Look.Text2);
            line.Icon("check", 28, Look.Good);
            line.Box().Width(8);
            return;
        }
        if (action == Upgrade)
            line.Text($"{GearTexts.Number(m_data.m_currentrating)} → {GearTexts.Number(gear.GetRatingForLevel(WantedLevel))}",
                words, Look.Good);
        var button = line.Button(action switch { Upgrade => "Label_Upgrade", Purchase => "L_GetNow", _ => "Label_Equip" })
            .Height(48);
        (button.Font, button.Clicked) = (words, onButtionClik);
        if ((action == Upgrade ? Cost : action == Purchase ? gear.price.GetFirstNonZeroCurrency() : null) is { } cost)
        {
            button.Price = (Utility.GetCurrencySprite(cost.CType), Utility.Amount(cost.getValue));
            button.IsTooDear = !PersistentDataManager.CanPurchase(cost.CType, cost.getValue);
        }
    }

    protected override void OnCreated() => Listen(MessageManagerScript.OnMissionRecommendedAction, PlayRatingText);

    /// The player wants to fly, but this is missing.
    void PlayRatingText()
    {
        if (m_data.m_ActionRequired != NoAction)
            Motion.PopUp(Owner);
    }
}
