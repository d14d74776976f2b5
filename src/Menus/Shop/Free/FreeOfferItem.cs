using HVPlugins.AdMediation;

namespace Kestrova;

/// <summary>A card that gives something small for watching a video ad. The card of the offer wall (<see cref="FREE_OFFER.tapjoy"/>) does nothing.</summary>
public sealed class FreeOfferItem : Q_Panel
{
    Text m_freeTitle = null!;
    Text m_freeAmount = null!;
    Button m_freeOfferButton = null!;
    Image m_icon = null!;
    Image currencyIcon = null!;
    Stripes m_bg = null!;
    EnergyRewardItem? _item;

    public FREE_OFFER OfferType { get; private set; }
    public CurrencyType currencyType { get; private set; } = CurrencyType.Max;
    public int rewardAmt { get; private set; }

    bool ISTapjoy => OfferType == FREE_OFFER.tapjoy;

    public static FreeOfferItem Build(SceneObject parent, FREE_OFFER type, int reward, bool isTall = false) =>
        parent.Panel().Named($"Free_{type}").Size(IAPButtonScript.Width, isTall ? IAPButtonScript.TallHeight : IAPButtonScript.Height).Add<FreeOfferItem>(card =>
        {
            card.Build(isTall ? IAPButtonScript.TallPictureHeight : IAPButtonScript.PictureHeight);
            card.OnInitialized(type, reward);
        });

    void Build(float height)
    {
        var pictureArea = Owner.PictureArea(height);
        m_bg = pictureArea.Box("Stripes").Fill().Add<Stripes>();
        m_icon = pictureArea.Column(gap: 0, Align.Centre, Align.Centre).Fill().Icon("gift", 112);
        Owner.Get<ColumnLayout>()!.Gap = 12;
        var words = Owner.Column(4).Named("Words");
        m_freeTitle = words.Text("", Font.PanelTitle).Named("Name");
        var amount = words.Row(8);
        currencyIcon = amount.Icon("gift", 28);
        m_freeAmount = amount.Text("").Named("Amount");
        Owner.FlexibleSpace();
        m_freeOfferButton = Owner.Button("watch_video", "play").Named("Watch").Height(IAPButtonScript.PriceHeight);
        m_freeOfferButton.FocusArea = Owner;
        m_freeOfferButton.Clicked = OnCallOffer;
    }

    public void OnInitialized(FREE_OFFER type, int reward)
    {
        OfferType = type;
        rewardAmt = reward;
        SetCurrency();
        m_freeTitle.Value = type switch
        {
            FREE_OFFER.energy => "Label_Free_Energy",
            FREE_OFFER.tapjoy => "free_gold_title",
            _ => $"free_{type}_title",
        };
        var emptyAmount = ISTapjoy ? "Key_Free" : "";
        m_freeAmount.Value = reward > 0 ? Utility.FormatAmount(reward) : emptyAmount;
        if (type == FREE_OFFER.energy)
        {
            m_freeAmount.Value = $"{Utility.FormatAmount(Math.Max(1, reward))} {LocalizationPlatform.GetTranslatedText("Lable_Unit")}";
            _item = new()
            {
                _ModeType = EnegyModeType.DefaultMode, _Refilltype = eEnergyRefillsTypes.ENERGY_REFILLS_UNITS, _quantity = reward,
            };
        }

        if (ISTapjoy)
            m_freeOfferButton.Label = "view_offers";

        SetIconBG();
    }

    void SetCurrency() => currencyType = OfferType switch
    {
        FREE_OFFER.cash => CurrencyType.Standard,
        FREE_OFFER.gold or FREE_OFFER.tapjoy => CurrencyType.Premium,
        FREE_OFFER.battle => CurrencyType.BattleTokens,
        FREE_OFFER.ticket => CurrencyType.Tickets,
        FREE_OFFER.energy => CurrencyType.Energy,
        _ => currencyType,
    };

    void SetIconBG()
    {
        var icon = Utility.GetCurrencySprite(currencyType);
        currencyIcon.Icon = icon;
        m_icon.Icon = icon;

        var colour = Look.GetIconColour(icon, Look.Control);
        m_bg.Colour = colour;
        currencyIcon.Colour = colour;
        m_icon.Colour = colour;
    }

    void OnCallOffer()
    {
        if (ISTapjoy)
            return;

        var placement = $"free_{OfferType}";
        if (AdMediationManager.IsVideoAdAvailable(placement))
            WatchVideo(placement, _ => GiveReward());
        else
            OpenNoVideoPopup();   // usually because the player has watched all videos of the day: the game's own newsreels need no network
    }

    void GiveReward()
    {
        if (_item is { } energy)
            PlayerEnergyController.Instance.AddEnergy(energy);
        else
        {
            PersistentDataManager.AdjustCurrency($"{currencyType}", rewardAmt);
            PersistentDataManager.GowAdjustCurrency($"{currencyType}", rewardAmt, "Adcolony_Video", "Adcolony_Source", -1);   // only reports the reward
        }

        Rudid4HVA.VideoRewardHVA(rewardAmt);
        D_Panel_SimpleOkCashPopup.SetInformation(LocalizationPlatform.GetTranslatedText("Label_FacebookFirstLogin"),   // "Your reward"
            LocalizationPlatform.GetTranslatedText("Label_YouHaveEarned"), rewardAmt, currencyType);
        RUDID_PanelManager.ActivatePopUp("SimpleOkCashPopup_UGUI");
    }
}
