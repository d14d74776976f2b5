using System.Text.RegularExpressions;

namespace Kestrova;

/// <summary>Limits how often a bundle is sold within a period. The count is saved in the preferences, under the bundle's key.</summary>
public sealed partial class ContentBundleStaticData
{
    public int MaxPurchaseLimit;
    public int purchaseCount;
    public int ResetPurchaseCountInMinutes;

    /// <summary>When the present period began, in seconds since 1970.</summary>
    public double StartPurchaseTime;

    /// <summary>Whether the bundle is sold out: the player has reached the limit, and has to wait until the period is over.</summary>
    public bool IsOfferPurchaseCap;

    public int GetPurcahaseCountLeft => MaxPurchaseLimit - purchaseCount;

    /// <summary>"count;start". A preference under the bundle's key with another value isn't a purchase count, and stays as it is.</summary>
    [GeneratedRegex(@"^\d+;\d+(\.\d+)?$")]
    private static partial Regex StoredCapPattern();

    string? StoredCap
    {
        get
        {
            var text = Prefs.GetText(pk);
            return StoredCapPattern().IsMatch(text) ? text : null;
        }
    }

    /// <summary>Updates whether the bundle is sold out, from the limit in the shop's terms and the purchases that the preferences hold.</summary>
    public void SetPurchaseCount()
    {
        if (paramConfig is null or { PurCnt: "" })
        {
            if (StoredCap != null)
                Prefs.Delete(pk);

            SetSoldOut(false);
            return;
        }

        var terms = paramConfig.PurCnt.Split(';');
        MaxPurchaseLimit = GetPurchaseCountData(terms, 0);
        ResetPurchaseCountInMinutes = GetPurchaseCountData(terms, 1);

        if (StoredCap?.Split(';') is [var count, var start])
        {
            purchaseCount = Utility.ParseStrToInt(count, 0);
            StartPurchaseTime = Utility.ParseStrToDouble(start, 0);
        }
        else
            StartPeriod();

        var now = ServerTime.RealTime;
        var elapsedMinutes = Math.Floor((now - StartPurchaseTime) / 60);
        if (elapsedMinutes > ResetPurchaseCountInMinutes)
            StartPeriod();
        else if (StartPurchaseTime > now)   // the clock was ahead then; without this, the bundle would stay sold out for longer
        {
            StartPurchaseTime = now;
            SavePackData();
        }

        SetSoldOut(purchaseCount >= MaxPurchaseLimit);
    }

    void StartPeriod()
    {
        purchaseCount = 0;
        StartPurchaseTime = ServerTime.RealTime;
        SavePackData();
    }

    void SetSoldOut(bool isSoldOut)
    {
        IsOfferPurchaseCap = isSoldOut;
        if (items.Count > 0)
            items[0].IsPurchaseCap = isSoldOut;
    }

    /// <summary>Counts a purchase that was made during a discount or an offer.</summary>
    public void CheckPurchaseCount()
    {
        if (StoredCap is null)
            return;

        if (!IsOfferPurchaseCap && (m_IsGOWOfferItemVisible || IsStoreOffer || paramConfig?.IsOnDiscount == true))
        {
            purchaseCount++;
            SetSoldOut(purchaseCount >= MaxPurchaseLimit);
            SavePackData();
        }

        if (PackOffer is null || !IsOfferPurchaseCap)
            return;

        LocalPNManager.CancelPushNotification(RudidLocalPNType.STARTER_PACK_LAST_DAY_PN);
        LocalPNManager.CancelPushNotification(RudidLocalPNType.STARTER_PACK_HALF_TIME_PN);
    }

    public void SavePackData()
    {
        if (StoredCap != null || !Prefs.Has(pk))
            Prefs.Set(pk, $"{purchaseCount};{StartPurchaseTime}");
    }

    /// <summary>0 for a part that is no number, -100 for a missing one.</summary>
    public static int GetPurchaseCountData(string[] parts, int index) =>
        index < parts.Length ? Utility.ParseStrToInt(parts[index], 0) : -100;
}
