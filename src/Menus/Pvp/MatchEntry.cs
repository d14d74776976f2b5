namespace Kestrova;

/// <summary>What a player needs to enter a match.</summary>
static class MatchEntry
{
    /// <summary>Icon and amount of the entry fee; null when the match is free.</summary>
    public static (string Icon, string Amount)? GetPrice(PVPFightData.eFightMode mode)
    {
        var cost = GetCost(mode);
        return cost.Value > 0 ? (Utility.GetCurrencySprite(cost.Type), Utility.FormatAmount(cost.Value)) : null;
    }

    public static (CurrencyType Type, int Value) GetCost(PVPFightData.eFightMode mode)
    {
        var type = CurrencyType.None;
        var value = 0;
        PVP_ChallengesManager.Self.m_PVPCurrentFightData?.GetMatchCost(mode, out type, out value);
        return (type, value);
    }

    public static bool CanPay(PVPFightData.eFightMode mode)
    {
        var cost = GetCost(mode);
        return cost.Value < 1 || PersistentDataManager.CanPurchase(cost.Type, cost.Value);
    }

    /// <summary>Checks whether the player can enter. If not, offers what is missing and returns false.</summary>
    public static bool CanEnterOrExplain(PVPFightData.eFightMode mode)
    {
        if (PVP_ChallengesManager.Self.m_PVPCurrentFightData is not { } rules)
            return false;

        if (!rules.IsEligible)
            D_Panel_PVPEventCriteriaPopup.Open(rules);
        else if (!CanPay(mode))
            D_Panel_TicketSalePopup.Open(GetCost(mode));
        else
            return true;

        return false;
    }

    /// <summary>Asks before the player leaves a friends' room, since the price isn't paid back.</summary>
    public static void ConfirmLeaving(PVPFightData.eFightMode mode, Action leave)
    {
        var price = GetPrice(mode) is { } cost ? $"<icon={cost.Icon}> {cost.Amount}" : "";
        D_Panel_SimpleYesNo.Open("Key_Label_Warning", LocalizationPlatform.FormatText("Key_Tickets_Warning_MSG", price), leave,
            yesLabel: "Label_Leave", noLabel: "Key_Lable_No");
    }
}
