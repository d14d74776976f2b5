namespace Services;

/// <summary>Amounts of each currency that a player or a group holds.</summary>
static class Wallets
{
    const int MaxCurrencies = 50;
    const int MaxNameLength = 50;

    public static void Map(BackendEndpoints endpoints)
    {
        endpoints.Get($"wallet/{BackendEndpoints.PlayerPath}", Access.PlayerInPath, call => Show(call, call.Player));
        endpoints.Post($"wallet/{BackendEndpoints.PlayerPath}/credit", Access.PlayerInPath, call => Change(call, call.Player, +1));
        endpoints.Post($"wallet/{BackendEndpoints.PlayerPath}/debit", Access.PlayerInPath, call => Change(call, call.Player, -1));
    }

    public static object Show(Call call, string owner) => new { wallet = new { currencies = GetAll(call.Db, owner) } };

    public static Dictionary<string, double> GetAll(Db db, string owner) =>
        db.All<(string Currency, double Amount)>("SELECT currency, amount FROM purse WHERE owner = @owner ORDER BY currency", new { owner })
            .ToDictionary(purse => purse.Currency, purse => purse.Amount);

    static object Change(Call call, string owner, int sign) => new { wallet = new { currencies = ApplyChanges(call, owner, sign) } };

    public static object ChangeGroupWallet(Call call, string owner, int sign) => new { updated_wallet = new { currencies = ApplyChanges(call, owner, sign) } };

    /// <summary>Changes the currencies that the fields name: all of them or, when it throws, none.</summary>
    static Dictionary<string, double> ApplyChanges(Call call, string owner, int sign)
    {
        var changes = call.Fields.All.Where(field => field.Name != "secret_key").ToList();
        if (changes.Count > MaxCurrencies)
            throw TooMany();

        foreach (var (currency, text) in changes)
        {
            var amount = Fields.ParseAmount(currency, text);
            if (currency.Length is 0 or > MaxNameLength || amount < 0)
                throw Refusal.BadRequest($"A currency's name must have 1 to {MaxNameLength} characters, and its amount be 0 or more.");

            var left = call.Db.One<double>("""
                INSERT INTO purse (owner, currency, amount) VALUES (@owner, @currency, @change)
                ON CONFLICT (owner, currency) DO UPDATE SET amount = purse.amount + @change
                RETURNING amount
                """, new { owner, currency, change = sign * amount });
            if (left < 0)
                throw Refusal.NotEnough();
        }

        var all = GetAll(call.Db, owner);
        return all.Count > MaxCurrencies ? throw TooMany() : all;
    }

    static Refusal TooMany() => Refusal.Limit($"There can be at most {MaxCurrencies} currencies.");
}
