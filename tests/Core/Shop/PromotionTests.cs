/*
 * Checks which promotion home shows, and how often. Start builds a game from small data files and
 * lets PromotionEvent load and choose, and Show lets it appear and returns what the player saw. As
 * every Start makes a new game, the notes about earlier showings travel through the field kept:
 * Show saves them, and the next Start writes them back. Several starts in a row therefore act like
 * one player who comes back.
 */
namespace Kestrova.Tests;

public sealed class PromotionTests : IDisposable
{
    /// <summary>
    /// The product gone is missing from the store data below, so kit is the one that can be shown,
    /// although both have the same probability.
    /// </summary>
    const string ProductsJson = """[{"PromoID":2,"ProductID":"kit","Probability":100},{"PromoID":1,"ProductID":"gone","Probability":100}]""";

    CustomDataGame? customGame;
    readonly List<string> shown = [];
    Dictionary<string, object?> kept = [];

    public void Dispose() => customGame?.Dispose();

    /// <summary>Starts the game with these promotions, and opens home.</summary>
    PromotionEvent Start(params (string File, string Rules, string Entries)[] kinds)
    {
        customGame?.Dispose();
        // With two dollar signs, two braces enclose a value. The third brace on either side is a
        // literal one and makes the outer JSON object.
        var files = kinds.ToDictionary(kind => kind.File, kind => $$"""{{{kind.Rules}},"PromoDataList":{{kind.Entries}}}""");
        files["storeData"] = """[{"pk":"kit","type":"Bundle"}]""";
        files["contentbundleitem"] = """[{"pk":"1","fields":{"owner":"kit","data":"1;500"}}]""";
        files["ParamConfig"] = """[{"pk":"kit","IsOnSale":true,"PremiumCurrency":10,"Type":"OFFER","ActiveDuration":"60","TriggerCondition":"LEVEL_UP:0"}]""";
        customGame = new(files);
        DeviceInfoAndroid.Initialize();
        PersistentDataManager.LoadPlayerData("", "");
        HVGameVariable.Instance.GameVersion = Build.Version;
        PromotionEvent.OnShowPromotion.Add(entry => shown.Add($"{entry.ProductID}{entry.Category}"));
        PromotionEvent.OnShowWhatsNew.Add(entries => shown.Add("new " + string.Join(' ', entries.Select(entry => entry.PromoID))));
        // Must happen before the promotions load, as the notes decide whether one may appear
        // again.
        foreach (var (key, value) in kept)
            Prefs.Set(key, (string)value!);

        var promotions = new PromotionEvent();
        promotions.LoadAndInit();
        promotions.ValidatePromo();   // chooses the one to show
        return promotions;
    }

    /// <summary>Lets home show the promotion. Returns what the player saw, and keeps what the game notes about it.</summary>
    string Show(PromotionEvent promotions, string key = "offer_promo_data")
    {
        shown.Clear();
        promotions.ShowAvailableNewPromotion();
        kept = new() { [key] = Prefs.GetText(key) };
        return string.Join(", ", shown);
    }

    static (string, string, string) CreateOffer(string rules) => ("Offer", $"\"PromotionType\":\"OFFER\",\"Probability\":50,{rules}", ProductsJson);

    [Fact]
    public void A_promotion_appears_as_often_as_its_rules_say()
    {
        var rules = CreateOffer("\"AppearingCount\":2,\"AppearingInterval\":0");
        // The elements are evaluated from left to right, so each start finds the note of the one
        // before. After two showings the count is used up.
        Assert.Equal(["kit", "kit", ""], new[] { Show(Start(rules)), Show(Start(rules)), Show(Start(rules)) });
        kept = new() { ["offer_promo_data"] = "0.0.1_2_1" };   // as an older version of the game wrote it
        Assert.Equal("kit", Show(Start(rules)));
        // The line above has just shown the promotion, and with an interval of 10 it does not come
        // again right away.
        Assert.Equal("", Show(Start(CreateOffer("\"AppearingCount\":-1,\"AppearingInterval\":10"))));
    }

    /// <summary>
    /// A range that ended long ago keeps the promotion back, while one that reaches far ahead lets
    /// it through, even though its end does not fit into 32 bits. A count that is no number shows
    /// nothing instead of failing.
    /// </summary>
    [Theory]
    [InlineData("\"AppearingCount\":1", "kit")]
    [InlineData("\"AppearingCount\":0", "")]
    [InlineData("\"AppearingCount\":1,\"AppearingTimeRangeMin\":1,\"AppearingTimeRangeMax\":2", "")]
    [InlineData("\"AppearingCount\":1,\"AppearingTimeRangeMin\":1,\"AppearingTimeRangeMax\":99999999999", "kit")]
    [InlineData("\"AppearingCount\":\"often\"", "")]
    public void Rules_keep_a_promotion_back(string rules, string seen) => Assert.Equal(seen, Show(Start(CreateOffer(rules))));

    [Fact]
    public void News_leave_out_what_is_gone_and_an_offer_that_runs_fills_in()
    {
        var news = ("WhatsNew", "\"PromotionType\":\"WHATS_NEW\",\"AppearingCount\":1", """[{"PromoID":3},{"PromoID":2,"ProductID":"gone"},{"PromoID":1,"ProductID":"kit"}]""");
        var promotions = Start(news);
        Assert.True(promotions.IsValidVersionWhatsNew());
        // The entries come sorted by PromoID, not in the order of the file. Number 2 is left out
        // because its product does not exist, while number 3 names no product and stays.
        Assert.Equal("new 1 3", Show(promotions, "whatsnew_promo_data"));

        // The news may appear once, and the note of that has been carried over, so this start
        // shows nothing.
        promotions = Start(news);
        Assert.Equal("", Show(promotions));
        // The listener does nothing, but without one the offer would not start.
        OfferManager.OnShowOffer.Add(_ => { });
        OfferManager.Instance.Initialize();
        OfferManager.Instance.ShowOfferPack(OfferManager.Instance.GetStarterPack()!);
        promotions.ValidatePromo();
        Assert.Equal("", Show(promotions));   // the player has just seen this offer
        // Once another offer counts as the last one seen, the running one may fill the gap.
        // ValidatePromo has to run again, since it makes the choice.
        OfferManager.LastShown = "another";
        promotions.ValidatePromo();
        Assert.Equal("kitSTORE", Show(promotions));
    }
}
