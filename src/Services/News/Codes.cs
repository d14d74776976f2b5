namespace Services;

/// <summary>
/// Codes that players type in. The first request reserves a use, which stays that installation's: the game may have given the reward, and its
/// confirmation got lost. After an hour an unconfirmed use no longer counts, or strangers could use up a code by asking for it.
/// </summary>
static class Codes
{
    const int MaxGuessesPerMinute = 10;
    const int MaxUsesPerMinute = 60;
    const int ReservationTime = 60 * 60;

    sealed record Code(string code, string kind, string gives, int uses, DateTime until);
    sealed record Enclosed(string data);
    sealed record Check(string? code = null, string? uniqueId = null, string? gameId = null);

    /// <summary>Confirms that the player has the reward. <paramref name="qrCodeId"/> is the id of the use that was reserved, not of the code.</summary>
    sealed record Confirmation(string? qrCodeId = null, string? uniqueId = null);

    /// <summary>A request for a reward, or its confirmation. <paramref name="redeemId"/> is the code that the player has typed.</summary>
    sealed record Redemption(string? uniqueId = null, string? gameId = null, string? redeemId = null, string? requestType = null);

    sealed record Use(string Id, long IsDone);

    public static void Map(PluginEndpoints endpoints, ServiceContext context)
    {
        string[] files = ["codes.private.json", "codes.json"];   // the first is the operator's own
        var codes = new Lazy<Code[]>(() => [.. files.Where(file => File.Exists(context.Data.PathOf(file))).SelectMany(context.Data.Read<Code[]>)]);

        // Finds a code. An address that has guessed too often isn't told of a right one either.
        Code? Find(Call call, string kind, string? typedCode)
        {
            var guesses = "guessed codes " + call.Address;
            call.Context.RateLimiter.Take(guesses, MaxGuessesPerMinute, amount: 0);   // throws if none is left
            var found = codes.Value.FirstOrDefault(code => code.kind == kind && code.code == typedCode?.Trim().ToUpperInvariant());
            if (found == null)
                call.LimitRate(guesses, MaxGuessesPerMinute);

            return found;
        }

        endpoints.Post("codes/qr", call =>
        {
            var check = DecryptQrRequest<Check>(endpoints, call);
            endpoints.CheckGame(check.gameId);
            var code = Find(call, "bundle", check.code);
            if (code == null)
                return EncryptQrReply(endpoints, new { status = "error", errorCode = "E013", errorMessage = "unknown" });

            if (Reserve(call, code, check.uniqueId) is not { IsDone: 0 } use)
                return EncryptQrReply(endpoints, new { status = "error", errorCode = "E014", errorMessage = "used" });

            return EncryptQrReply(endpoints, new { status = "ok", developerData = code.gives, errorCode = "", errorMessage = "", qrCodeId = use.Id });
        });
        endpoints.Post("codes/qrConfirmation", call =>
        {
            var confirmation = DecryptQrRequest<Confirmation>(endpoints, call);
            call.Db.Execute("UPDATE code_use SET is_done = 1 WHERE id = @id AND installation = @installation",
                new { id = confirmation.qrCodeId ?? "", installation = PluginEndpoints.Installation(confirmation.uniqueId) });
            return EncryptQrReply(endpoints, new { status = "ok" });
        });
        endpoints.Post("hvgamesapi/redeemReward", call =>
        {
            var redemption = call.Body<Redemption>();
            if (redemption is not { redeemId.Length: > 0, uniqueId.Length: > 0 })
                return endpoints.Encrypt(new { status = "error", code = "E001", message = "Something is missing" });

            endpoints.CheckGame(redemption.gameId);
            if (Find(call, "reward", typedCode: redemption.redeemId) is not { } code || Reserve(call, code, redemption.uniqueId) is not { } use)
                return endpoints.Encrypt(new { status = "error", code = "E002", message = "Unknown code" });

            if (redemption.requestType == null)   // the game has given the reward
            {
                call.Db.Execute("UPDATE code_use SET is_done = 1 WHERE id = @Id", new { use.Id });
                return endpoints.Encrypt(new { status = "ok" });
            }

            return use.IsDone == 0
                ? endpoints.Encrypt(new { status = "ok", developerData = code.gives })
                : endpoints.Encrypt(new { status = "error", code = "E003", message = "Claimed already" });
        });
    }

    /// <summary>Decrypts a request. The game puts some of them in quotation marks.</summary>
    static T DecryptQrRequest<T>(PluginEndpoints endpoints, Call call) where T : class
    {
        var encrypted = call.Body<Enclosed>()?.data.Trim('"') ?? throw Refusal.BadRequest("'data' is missing.");
        return Fields.ParseJson<T>("data", endpoints.QrCipher.Decrypt(encrypted)) ?? throw Refusal.BadRequest("'data' is empty.");
    }

    static string EncryptQrReply(PluginEndpoints endpoints, object reply) => PluginEncoding.ToBase64(endpoints.QrCipher.Encrypt(PluginEncoding.ToBytes(Reply.Json(reply))));

    /// <summary>Reserves a use of the code: always the same one for one installation. Null if the code is used up or has expired.</summary>
    static Use? Reserve(Call call, Code code, string? id)
    {
        if (PluginEndpoints.Installation(id) is not { Length: > 0 } installation || call.Context.Time.GetUtcNow().UtcDateTime > code.until)
            return null;

        var values = new { use = Secret.CreateKey()[..12], code.code, installation, call.Now, until = call.Now + ReservationTime };
        if (call.Db.One<Use>("SELECT id, is_done AS IsDone FROM code_use WHERE code = @code AND installation = @installation", values) is { } existingUse)
            return existingUse;

        if (call.Db.One<long>("SELECT count(*) FROM code_use WHERE code = @code AND (is_done = 1 OR until > @Now)", values) >= code.uses)
            return null;

        call.LimitRate("used codes " + call.Address, MaxUsesPerMinute);   // or one stranger would use it up
        call.Db.Execute("INSERT INTO code_use (id, code, installation, until, is_done) VALUES (@use, @code, @installation, @until, 0)", values);
        return new(values.use, 0);
    }
}
