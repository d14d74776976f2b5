namespace Kestrova;

/// What the player can spend, in the header of a menu. It follows every change.
public sealed class Purse : Component
{
    static readonly CurrencyType[] shown =
        [CurrencyType.Standard, CurrencyType.Premium, CurrencyType.BattleTokens, CurrencyType.Tickets];

    readonly Price[] amounts = new Price[shown.Length];
    Price energy = null!;

    protected override void OnCreated()
    {
        for (var i = 0; i < shown.Length; i++)
            amounts[i] = Owner.Price(Utility.GetCurrencySprite(shown[i]), "");
        energy = Owner.Price("energy", "");
        Listen(MessageManagerScript.OnCurrencyAdjust, Refresh);
        Listen(MessageManagerScript.onPlayerEnergyChangeEvent, (_, _, _) => Refresh());
        Refresh();
    }

    void Refresh()
    {
        for (var i = 0; i < shown.Length; i++)
            amounts[i].Amount = Utility.Amount(PersistentDataManager.GetCurrencyOwned($"{shown[i]}"));
        if (PlayerEnergyController.Instance.GetEnergyData(PersistentDataManager.gameMode) is { } pool)
            energy.Amount = $"{pool.m_energyInfo?.m_CurrentEnergylevel}/{pool.MaxEnergylevel}";
    }
}

static class PurseView
{
    public static void Purse(this SceneObject header) => header.Row(44).Add<Purse>();
}
