using System.Net.Sockets;
using System.Text;
using System.Text.Json;

namespace Kestrova.Benchmarks.Online;

/// <summary>A member of a clan who reads news, chats, flies, earns and gives gifts. Their messages are numbered, so that lost ones are noticed.</summary>
sealed class ClanMate(PlayerClient player, int seed) : IDisposable
{
    const string KitItemId = "3f2a9d1c5b7e4f60a8c1d2e3f4a5b601";
    const string StartKits = "1000";

    // Numbers of the chat protocol's replies.
    const string EndOfGreeting = " 376 ";
    const string EndOfNames = " 366 ";

    // In rounds, as often as games do it.
    const int PollInterval = 6;
    const int MailInterval = 24;

    readonly Random random = new(seed);

    /// <summary>By kind of message and sender: the last number that has arrived.</summary>
    readonly Dictionary<string, int> lastReceived = [];

    readonly Dictionary<string, int> lastSent = new() { ["chat"] = 0, ["news"] = 0, ["mail"] = 0 };
    TcpClient? chat;
    string clan = "";
    ClanMate? friend;
    long newsUntil;
    long gold;
    long kits = long.Parse(StartKits);
    int round = seed % MailInterval;

    public string Id => player.Id;

    /// <summary>The number of messages that came too late or never.</summary>
    public int LostCount { get; private set; }
    public int ReceivedCount { get; private set; }

    public void Dispose()
    {
        chat?.Dispose();
        player.Dispose();
    }

    public Task<string> CreateClan(string name) => player.CreateClan(name);

    public async Task Enter(string clan, ClanMate friend)
    {
        this.clan = clan;
        this.friend = friend;
        PlayerClient.RequireSuccess(await player.CallBackend($"POST groups/clan/{clan}/user/{{me}}/join"));
        PlayerClient.RequireSuccess(await player.CallBackend($"POST inventory/user/{{me}}/{KitItemId}/acquire", ("units", StartKits)));
        var (server, password, nick) = await player.AskForChat();
        chat = new() { NoDelay = true };
        await chat.ConnectAsync(server);
        await Send($"PASS {password}\r\nNICK {nick}\r\nUSER {Id} hostname servername {Id}");
        var lines = new StreamReader(chat.GetStream());
        await ReadUntil(lines, EndOfGreeting);
        await Send($"JOIN #{clan}");
        await ReadUntil(lines, EndOfNames);
        _ = Listen(lines);
    }

    static async Task ReadUntil(StreamReader lines, string part)
    {
        using var timeout = new CancellationTokenSource(TimeSpan.FromMinutes(5));
        while (await lines.ReadLineAsync(timeout.Token) is { } line)
            if (line.Contains(part))
                return;
    }

    Task Send(string line) => chat!.GetStream().WriteAsync(Encoding.UTF8.GetBytes(line + "\r\n")).AsTask();

    async Task Listen(StreamReader lines)
    {
        try
        {
            while (await lines.ReadLineAsync() is { } line)
                if (line.Split(" :chat ") is [_, var text])
                    Receive("chat " + text);
        }
        catch (IOException)
        {
            // the chat was closed
        }
    }

    string CreateMessage(string kind)
    {
        lastSent[kind]++;
        return $"{kind} {Id} {lastSent[kind]}";
    }

    /// <summary>Notes a message, and counts those before it that are missing. Repeated messages don't count.</summary>
    void Receive(string message)
    {
        var from = message[..message.LastIndexOf(' ')];
        var number = int.Parse(message[(message.LastIndexOf(' ') + 1)..]);
        lock (lastReceived)
        {
            var last = lastReceived.GetValueOrDefault(from);
            if (number <= last)
                return;

            lastReceived[from] = number;
            ReceivedCount++;
            LostCount += number - last - 1;
        }
    }

    public async Task Act(long now)
    {
        round++;
        if (round % PollInterval == 0)
        {
            await Send("PING :here");
            await ReadNews(now);
        }

        if (round % MailInterval == 0)
            await ReadMail();

        if (random.Next(PollInterval) == 0)
            await Send($"PRIVMSG #{clan} :{CreateMessage("chat")}");

        switch (random.Next(MailInterval))
        {
            case 0:
                PlayerClient.RequireSuccess(await player.CallBackend($"POST groups/clan/{clan}/msg/post", ("msg", $$"""{"customData":"{{CreateMessage("news")}}"}""")));
                break;
            case 1:
                PlayerClient.RequireSuccess(await player.CallBackend("POST session/{me}/new_completed", ("oppn:mode", "username"), ("oppn:id", friend!.Id), ("my_score", "5"),
                    ("result", "win"), ("send_notification", "1"), ("custom:said", CreateMessage("mail"))));
                break;
            case 2 or 3:
                var earned = random.Next(1, 100);
                PlayerClient.RequireSuccess(await player.CallBackend("POST wallet/{me}/credit", ("gold", $"{earned}")));
                gold += earned;
                break;
            case 4 when gold > 0:
                var paid = random.NextInt64(gold);
                PlayerClient.RequireSuccess(await player.CallBackend("POST wallet/{me}/debit", ("gold", $"{paid}")));
                gold -= paid;
                break;
            case 5:
                PlayerClient.RequireSuccess(await player.CallBackend($"POST inventory/user/{{me}}/{KitItemId}/transfer",
                    ("target_type", "user"), ("target_id", friend!.Id), ("units", "1")));
                Interlocked.Decrement(ref kits);
                Interlocked.Increment(ref friend.kits);
                break;
        }
    }

    public async Task ReadNews(long now)
    {
        var news = PlayerClient.RequireSuccess(await player.CallBackend($"GET groups/clan/{clan}/activities", ("since", $"{newsUntil}"), ("limit", "100")));
        foreach (var activity in news.GetProperty("activities").EnumerateArray())
            if (FindMessage(activity) is { } message)
                Receive(message);

        newsUntil = now;
    }

    /// <summary>The message that a member has posted; null for other news, such as that somebody has joined.</summary>
    static string? FindMessage(JsonElement activity)
    {
        var data = activity.GetProperty("extra_data");
        if (data.ValueKind != JsonValueKind.Object || !data.TryGetProperty("customData", out var text))
            return null;

        var message = text.GetString();
        return message?.StartsWith("news") == true ? message : null;
    }

    public async Task ReadMail()
    {
        var mail = PlayerClient.RequireSuccess(await player.CallBackend("GET notifications/{me}", ("limit", "50"))).GetProperty("notifications");
        foreach (var message in mail.GetProperty("msgs").EnumerateArray())
            if (message.TryGetProperty("custom", out var custom) && custom.TryGetProperty("said", out var text))
                Receive(text.GetString()!);
    }

    /// <summary>The number of messages that other members have sent and this one has never received.</summary>
    public int CountMissing(IEnumerable<ClanMate> mates)
    {
        lock (lastReceived)
            return mates.Where(mate => mate != this).Sum(CountMissingFrom);

        int CountMissingFrom(ClanMate mate) => mate.lastSent.Where(sent => sent.Key != "mail" || mate.friend == this)
            .Sum(sent => sent.Value - lastReceived.GetValueOrDefault($"{sent.Key} {mate.Id}"));
    }

    /// <summary>The difference between what the player owns and what they should own.</summary>
    public async Task<double> CountWrongCoinsAndItems()
    {
        var purse = PlayerClient.RequireSuccess(await player.CallBackend("GET wallet/{me}")).GetProperty("wallet").GetProperty("currencies");
        var items = PlayerClient.RequireSuccess(await player.CallBackend("GET inventory/user/{me}/list")).GetProperty("items").EnumerateArray();
        var ownedGold = purse.TryGetProperty("gold", out var amount) ? amount.GetDouble() : 0;
        var ownedKits = items.Where(item => item.GetProperty("id").GetString() == KitItemId).Sum(item => item.GetProperty("units").GetInt64());
        return Math.Abs(ownedGold - gold) + Math.Abs(ownedKits - kits);
    }
}
