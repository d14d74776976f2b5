/*
 * Checks that wallet calls send the right request, raise the right event and leave the server's
 * balances in the user's wallet. Each test sets what FakeBackend answers, makes a call through it,
 * then reads the events, requests or wallet. The first test keeps one backend throughout, so its
 * later steps count on balances that earlier answers left.
 */
namespace Kestrova.Tests;

public class BackendWalletTests
{
    [Fact]
    public void The_server_counts_the_money()
    {
        using var backend = new FakeBackend();
        var both = new OrderedDictionary<string, float> { ["gold"] = 1.5f, ["gems"] = 100 };
        const string answer = """ "updated_wallet":{"currencies":{"gold":3.0}} """;
        backend.Check(
            new("GET wallet/guest/abc", "OnWalletUpdated", "OnWalletUpdateFailed",
                user => user.wallet.Refresh(FakeBackend.Tag), answer),
            new("POST wallet/guest/abc/credit gold=1.5&gems=100", "OnWalletCreditSuccess", "OnWalletCreditFailed",
                user => user.wallet.Credit(both, FakeBackend.Tag), answer),
            new("POST wallet/guest/abc/debit gold=1.5&gems=100", "OnWalletDebitSuccess", "OnWalletDebitFailed",
                user => user.wallet.Debit(both, FakeBackend.Tag), answer));

        // Refresh takes "wallet" even with "updated_wallet" beside it. A currency missing from the
        // answer keeps its balance, so gold stays at 3 while gems become 7.
        backend.AnswerFields = """ "wallet":{"currencies":{"gems":7.0}},"updated_wallet":{"currencies":{"gold":0.0}} """;
        backend.CallAndCollectEvents(user => user.wallet.Refresh());
        Assert.Equal(3, backend.User.wallet.get("gold"));
        Assert.Equal(7, backend.User.wallet.get("gems"));

        // Amounts come with a decimal point. An answer without it is refused, and changes nothing, not even the amounts before that one.
        backend.AnswerFields = """ "wallet":{"currencies":{"gold":9.0,"gems":7}} """;
        Assert.Equal("OnWalletUpdateFailed(-20, none)", backend.CallAndCollectEvents(user => user.wallet.Refresh()));
        Assert.Equal(3, backend.User.wallet.get("gold"));
    }

    /// <summary>
    /// From eight digits before the point, amounts turn to exponent form: 12,345,678 is rounded to
    /// 1.234568E+07, its plus sign escaped as %2b because a bare one means a space in form data.
    /// </summary>
    [Theory]
    [InlineData(10_000_000, "1E%2b07"), InlineData(12_345_678, "1.234568E%2b07"), InlineData(9_999_999, "9999999")]
    [InlineData(0.00001f, "1E-05"), InlineData(0.12345678f, "0.1234568"), InlineData(0, "0"), InlineData(-2.25f, "-2.25")]
    public void Amounts_have_seven_digits(float amount, string sent)
    {
        using var backend = new FakeBackend();
        backend.CallAndCollectEvents(user => user.wallet.Credit(new OrderedDictionary<string, float> { ["gold"] = amount }));
        Assert.Equal($"POST wallet/guest/abc/credit gold={sent}", backend.Requests.Single());
    }
}
