using static Kestrova.RecommendationAction;

namespace Kestrova;

partial class RecommendedScript
{
    /// <summary>In front of the popup that explains the lines.</summary>
    const int OrderAbovePopups = 101;

    static readonly Font lineFont = new(20, Weight.SemiBold);

    Button? button;

    public static void Build(SceneObject list, StructMissionRequirementData row)
    {
        if (GearOf(row) is not { } gear)
            return;

        var tile = list.EmptyButton(gear.pk).Height(60);
        tile.Owner.Add<RecommendedScript>(recommendation =>
        {
            recommendation.m_data = row;
            recommendation.gear = gear;
            tile.Clicked = () => HangarNavigation.Show(gear);
            tile.Tip = "Label_ToHangar";
            tile.IsChosen = !recommendation.IsMet;
            recommendation.Show(tile.Owner.Row(12).Pad(16, 0, 4, 0).Fill());
        });
    }

    bool IsMet => m_data.m_ActionRequired == NoAction;

    void Show(SceneObject line)
    {
        var weapon = gear as WeaponStaticData;
        line.Icon(weapon is null ? "drone" : Utility.GetSpriteType(weapon.type), 28, IsMet ? Look.SecondaryText : Look.Amber);
        var facts = line.Column(gap: 0).Grow();
        facts.Text(gear.nameKey, lineFont);
        var below = facts.Row(6);
        below.Text(weapon is null ? "Label_SelectRudid" : $"Label_{weapon.type}", Font.Small, Look.SecondaryText);
        below.Icon("star", 18, Look.SecondaryText);
        ShowRating(below);
        if (IsMet)
            line.Icon("check", 28, Look.Good).Width(44);
        else if (m_data.m_ActionRequired != Upgrade || Cost != null)
            ShowButton(line);
    }

    /// <summary>Shows the gear's rating, and the one that the mission needs; for gear on sale the highest that it can reach.</summary>
    void ShowRating(SceneObject line)
    {
        var isLow = m_data.m_ActionRequired == Upgrade;
        var isForSale = m_data.m_ActionRequired == Purchase;
        line.Text(GearTexts.FormatNumber(gear.CurrentRating), Font.Small, isLow ? Look.Bad : Look.SecondaryText);
        if (!isLow && !isForSale)
            return;

        var goal = isForSale ? gear.MaxRating : MathF.Max(gear.GetRatingForLevel(WantedLevel), m_data.m_requirement.m_MinimumRating);
        line.Text(LocalizationPlatform.FormatText("L_RatingMaxVal", GearTexts.FormatNumber(goal)), Font.Small,
            isLow ? Look.Good : Look.SecondaryText);
    }

    void ShowButton(SceneObject line)
    {
        var action = m_data.m_ActionRequired;
        var verb = action switch { Upgrade => "Label_Upgrade", Purchase => "L_GetNow", _ => "Label_Equip" };
        button = line.EmptyButton(verb, ButtonKind.Normal).Size(148, 56);
        button.Clicked = onButtionClik;
        var face = button.Owner.Column(-4, Align.Centre, Align.Centre).Pad(6, 0, 6, 4).Fill();
        face.Text(verb, lineFont);
        var cost = action switch { Upgrade => Cost, Purchase => gear.price.ChoosePrice(), _ => null };
        if (cost is null)
            return;

        button.CostIcon = Utility.GetCurrencySprite(cost.CType);
        face.IconAmount(button.CostIcon, Utility.FormatAmount(cost.getValue), lineFont).IsTooExpensive = !PersistentDataManager.CanPurchase(cost.CType, cost.getValue);
    }

    protected override void OnCreated()
    {
        Listen(MessageManagerScript.OnMissionRecommendedAction, PlayRatingText);
        Listen(MessageManagerScript.OnChangeRecommendationSortingLayer, onChangeLayer);
    }

    /// <summary>Draws attention to the button when the player tries to start without what it offers.</summary>
    void PlayRatingText()
    {
        if (button != null)
            Motion.PopUp(button.Owner);
    }

    /// <summary>While a popup explains the advice, lines that aren't met are drawn above it, but can't be clicked.</summary>
    void onChangeLayer(bool isPopupOpen)
    {
        if (IsMet)
            return;

        Owner.GetOrAdd<CanvasGroup>().ReceivesPointer = !isPopupOpen;
        var canvas = Owner.GetOrAdd<Canvas>();
        canvas.Order = OrderAbovePopups;
        canvas.On = isPopupOpen;
    }
}
