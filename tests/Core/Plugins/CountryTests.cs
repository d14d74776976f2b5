/*
 * Checks the country lookup and the currency rates against a LocalServer whose reply changes while
 * the game runs. Both tests swap a captured variable (headers, reply) instead of the server, call
 * Initialize again and count requests to see whether the stored answer was enough.
 */
namespace Kestrova.Tests;

public class CountryTests
{
    [Fact]
    public void The_country_service_is_asked_until_it_has_told_everything()
    {
        using var game = new Game();
        (string, string)[] headers = [("country_code", "vl")];
        using var server = new LocalServer(game, _ => new("", 200, headers));
        ProjectManager.Instance.countryUrl = server.Url;

        var results = new List<string>();
        HVCountryUtil.GetCountryCode_Callback(results.Add);
        HVCountryUtil.GetCountryName_Callback(results.Add);
        server.RunUntil(() => results.Count == 2);
        // One request serves both callbacks. The code arrives in upper case and the missing name
        // as an empty string; because the reply was incomplete, the time of the last hit stays 0.
        Assert.Equal(["VL", ""], results);
        Assert.Single(server.Requests);
        Assert.Equal(0, HVPlayerPref.GetLong("HV_COUNTRY_LAST_SERVER_HIT", 0));

        headers = [("country_code", "vl"), ("country_name", "Velgia")];
        HVCountryUtil.Initialize();
        server.RunUntil(() => HVCountryUtil.GetCountry() == "VELGIA");
        HVCountryUtil.Initialize();
        game.Run(1);
        Assert.Equal(2, server.Requests.Count);
    }

    [Fact]
    public void Rates_are_fetched_once_a_day_and_a_useless_reply_does_not_count()
    {
        using var game = new Game();
        var reply = "no rates";
        using var server = new LocalServer(game, _ => new(reply));
        ProjectManager.Instance.currencyUrl = server.Url;
        void Start()
        {
            var isDone = false;
            HVCurrencyUtil.Initialize(() => isDone = true);
            server.RunUntil(() => isDone);
        }

        Start();
        Assert.False(HVCurrencyUtil.isInitialized());
        reply = Util.CompressToString("""[{ "currencyCode": "KES", "amount": 2 }, { "currencyCode": "OLD", "amount": 0 }]""")!;
        Start();
        // The useless reply still ends the wait but leaves the next start free to ask, while this
        // third start finds stored rates: three starts, two requests.
        Start();
        Assert.Equal(2, server.Requests.Count);
        // The amount is divided by the rate, 100 / 2 = 50; a zero rate or an unknown currency
        // gives 0.
        Assert.Equal(50, HVCurrencyUtil.GetPriceInUSD(100, "KES"));
        Assert.Equal(0, HVCurrencyUtil.GetPriceInUSD(100, "OLD"));
        Assert.Equal(0, HVCurrencyUtil.GetPriceInUSD(100, "NEW"));
    }
}
