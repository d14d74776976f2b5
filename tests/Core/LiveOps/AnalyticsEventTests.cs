/*
 * Puts a collector in the place of the native analytics plugin and compares what reaches it with a
 * compact text. The constructor installs the collector, starts Rudid4HVA and sets the player's id,
 * account and session count. A row of the theory then names an action, the game code sends its
 * events, and the test prints only their filled values.
 */
namespace Kestrova.Tests;

public sealed class AnalyticsEventTests : IDisposable
{
    /// <summary>Stands in for the native analytics plugin, and records the events that it is given.</summary>
    sealed class Collector : INativeClass
    {
        public readonly List<string[]> Sent = [];

        public object? Call(string method, object?[] arguments)
        {
            // Other calls are ignored and answered with null. The arguments of an event must be
            // strings, or the cast throws.
            if (method == "_SendEvent")
                Sent.Add([.. arguments.Select(text => (string)text!)]);

            return null;
        }
    }

    readonly NewPlayer player = new();
    readonly Collector collector = new();

    public AnalyticsEventTests()
    {
        // Must come before Init, so that the collector is there for whatever Init and the events
        // call.
        AndroidNativeManager.SetInstance(HVPluginsCPPManager.dllImportValue, collector);
        Rudid4HVA.Init();
        PersistentDataManager.currentPlayerId = "p7";
        // No expected text contains this value, so an event that gave the account away would fail
        // the comparison.
        player.Save.facebookId = "account";
        player.Save.SessionCount = 3;
    }

    public void Dispose() => player.Dispose();

    static void LevelUp(ContentItemType type) => Rudid4HVA.PlayerLevelUP("Player_Level_Up", new() { _type = type, _quantity = 5 });

    /// <summary>
    /// Attributes take only constants, so the rows name their action and this table holds the code.
    /// </summary>
    static readonly Dictionary<string, Action> actions = new()
    {
        ["spend"] = () => PersistentDataManager.AdjustCurrency("Standard", -50),
        ["tokens"] = () => PersistentDataManager.AdjustCurrency("BattleTokens", 50),
        ["gold"] = () => LevelUp(ContentItemType.CurrencyPremium),
        ["drone"] = () => LevelUp(ContentItemType.Zuvez),
        ["lesson"] = () => Rudid4HVA.FTUEHVA("FTUE_Mission"),
        ["upgrade"] = () => Rudid4HVA.RudidWeaponUpgrade("Upgrade", StaticDataFinder.GetWeapon("Cannon_K4C1")!),
        ["bundle"] = () => Rudid4HVA.PurchaseVirtual("Purchase_IGO", StaticDataFinder.GetContentBundle("cash_s")!),
    };

    /// <summary>The expected text holds the event's name, its values with their numbers, and the change of money.</summary>
    [Theory]
    [InlineData("spend", "Wallet_Update 0=p7 21=0 22=3 23=0 24=3 25=1 | 12 50 450")]
    [InlineData("tokens", "")]
    [InlineData("lesson", "FTUE_Mission 0=p7 21=0 22=3 23=0 24=3 |   ")]
    [InlineData("gold", "Player_Level_Up_Reward_Currency 0=p7 2=0 3=0 4=90 21=0 22=3 23=0 24=3 25=0 | 11 5 20")]
    [InlineData("drone", "")]
    [InlineData("upgrade", "Upgrade 0=p7 3=3010 4=3 5=500 6=300 7=2 8=-1 9=1 10=1.5 11=3.5 21=0 22=3 23=0 24=3 25=1 | 12 300 500")]
    [InlineData("bundle", "Purchase_IGO_Content 0=p7 2=53 3=cash_s 4=Bundle_cash_s 5=2 21=0 22=3 23=0 24=3 25=0 | 12 2000 500; "
        + "Purchase_IGO 0=p7 2=53 3=cash_s 4=Bundle_cash_s 5=2 21=0 22=3 23=0 24=3 25=1 | 11 25 20")]
    public void An_event_has_its_values_in_their_places_and_tells_nobodys_name(string action, string expected)
    {
        actions[action]();
        // An action may send several events, as "bundle" does, and their order counts; no event
        // gives an empty text.
        Assert.Equal(expected, string.Join("; ", collector.Sent.Select(sent =>
        {
            // A value is known only by its position, so the number of places must stay the same
            // however many are empty.
            var values = sent[1].Split(';');
            Assert.Equal(HVAEvent.HVA_Lenght, values.Length);
            // The last three are the currency, the amount and the balance: "spend" takes 50 from
            // 500 and ends with "12 50 450".
            return $"{sent[0]} {string.Join(' ', values.Index().Where(value => value.Item != "").Select(value => $"{value.Index}={value.Item}"))}"
                + $" | {sent[2]} {sent[3]} {sent[4]}";
        })));
    }
}
