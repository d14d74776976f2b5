using Brevix;

namespace Kestrova;

/// <summary>A member's request for an item, and what others have given so far.</summary>
public sealed class HV_ClanActivityItemRequested(HV_ClanActivity activity) : HV_ClanActivityData(activity)
{
    /// <summary>A gift may still arrive this many seconds after the end, if the player knew of the request in time.</summary>
    const int GracePeriod = 30;

    string itemId = "";
    JsonMap? attributes;

    /// <summary>The request was still open when the last news about it arrived.</summary>
    bool wasOpen;

    public string id = "";

    /// <summary>How many units are wanted.</summary>
    public long quantity;

    /// <summary>How many units were given.</summary>
    public long itemsReceived;

    /// <summary>In seconds since 1970.</summary>
    public long requestTimeStamp;

    /// <summary>In seconds since 1970; 0 means never.</summary>
    public long expiryTimeStamp;

    /// <summary>The time of the last gift, in seconds since 1970; 0 before the first.</summary>
    public long replyTimeStamp;

    /// <summary>The members who have given something.</summary>
    public readonly List<HV_ItemSender> senders = [];

    /// <summary>Null until the catalogue is known.</summary>
    public HV_Item? item => field ??= HV_GlobalInventory.CreateItem(HV_GlobalInventory.GetItemName(itemId), quantity, attributes?.MembersAsText.ToDictionary());

    /// <summary>In seconds.</summary>
    public long timeRemaining => AllItemsReceived || !wasOpen ? 0 : Math.Max(0, expiryTimeStamp + GracePeriod - HV_ServerLayer.TimeInSeconds);

    public bool AllItemsReceived => itemsReceived >= quantity;
    public bool IsExpired => expiryTimeStamp > 0 && timeRemaining == 0;
    public bool IsValid => !AllItemsReceived && !IsExpired;
    public bool IsMine => HV_Player.IsMe(user?.userName);

    /// <summary>How many units the player has given.</summary>
    public long YouDonated => senders.Where(sender => HV_Player.IsMe(sender.user?.userName)).Sum(sender => sender.quantity);

    /// <summary>True if the player owns this item and the request is open.</summary>
    public bool CanDonate => IsValid && !IsMine && HV_AsyncMultiplayer.Instance?.UserInventory?.GetItem(item?.name) is { quantity: > 0 };

    protected override void Read(JsonMap details)
    {
        if (id == "" && details.GetMap("request") is { } request)
            ReadRequest(request);

        if (details.GetMap("response") is { } reply)
            ReadReply(reply);

        wasOpen = expiryTimeStamp > HV_ServerLayer.TimeInSeconds;
    }

    void ReadRequest(JsonMap request)
    {
        id = request.GetText("id");
        user = ReadUser(request.GetMap("sender"));
        requestTimeStamp = request.GetTime("req_time");
        expiryTimeStamp = request.GetTime("expiry_time");
        (itemId, quantity, attributes) = ReadItem(request);
        if (user != null && !IsMine && quantity > 0 && HV_Player.Current?.loggedInOn < requestTimeStamp)
            HV_AsyncMultiplayer.OnClanDonationRequestReceived.Raise(Activity, user, (int)quantity, $"{Activity.activityType}");
    }

    void ReadReply(JsonMap reply)
    {
        var (given, count, attributes) = ReadItem(reply);
        if (ReadUser(reply.GetMap("respondent")) is not { } donor || given != itemId || count < 1)
            return;

        var time = reply.GetTime("reply_time");
        var isNew = AddSender(donor, count, time, reply.GetText("id"), attributes);
        if (isNew && IsMine && HV_Player.Current?.loggedInOn < time)
            HV_AsyncMultiplayer.OnClanDonationReceived.Raise(Activity, donor, (int)count, $"{Activity.activityType}");
    }

    static (string, long, JsonMap?) ReadItem(JsonMap map)
    {
        var item = map.GetFirstMap("extra").GetMap("item");
        return (item.GetText("item"), item.GetNumber("quantity"), item.GetMap("attributes"));
    }

    HV_User? ReadUser(JsonMap? map)
    {
        var attributes = map.GetMap("attribs");
        if (attributes.GetText("username") is not { Length: > 0 } name)
            return null;

        return Clan.GetMember(name) ?? new()
        {
            userName = name, name = attributes.GetText("name"), firstName = attributes.GetText("first_name"), lastName = attributes.GetText("last_name"),
            country = attributes.GetText("country"), picUrl = attributes.GetText("picture_url"),
        };
    }

    /// <summary>Counts a gift. False if it was counted before.</summary>
    bool AddSender(HV_User from, long count, long time, string replyId, JsonMap? attributes)
    {
        var sender = senders.Find(sender => sender.user?.userName == from.userName);
        if (sender is null)
        {
            sender = new() { user = from, itemName = item?.name ?? "", lastTimestamp = time };
            senders.Add(sender);
        }

        if (sender.idList.Contains(replyId))
            return false;

        sender.idList.Add(replyId);
        sender.quantity += count;
        sender.attribs = attributes;
        itemsReceived += count;
        replyTimeStamp = Math.Max(replyTimeStamp, time);
        return true;
    }

    /// <summary>The news that a member has given something, in the format that Read expects.</summary>
    internal JsonMap CreateGiftDetails(HV_User donor, HV_Item giftItem)
    {
        return new()
        {
            ["request"] = new JsonMap
            {
                ["id"] = id, ["expiry_time"] = WriteTime(expiryTimeStamp), ["req_time"] = WriteTime(requestTimeStamp), ["sender"] = WriteUser(user),
                ["extra"] = WriteItem(itemId, quantity),
            },
            ["response"] = new JsonMap
            {
                ["id"] = $"{Guid.NewGuid()}", ["reply_time"] = WriteTime(HV_ServerLayer.TimeInSeconds), ["respondent"] = WriteUser(donor),
                ["extra"] = WriteItem(giftItem.id, giftItem.quantity),
            },
        };

        static JsonMap WriteTime(long seconds) => new() { ["timestamp"] = seconds };
        static object[] WriteItem(string item, long count) => [new JsonMap { ["item"] = new JsonMap { ["item"] = item, ["quantity"] = count } }];
        static JsonMap WriteUser(HV_User? user) => new()
        {
            ["attribs"] = new JsonMap
            {
                ["username"] = user?.userName, ["first_name"] = user?.firstName, ["last_name"] = user?.lastName, ["country"] = user?.country,
                ["picture_url"] = user?.picUrl,
            },
        };
    }

    /// <summary>The answer to this request with a gift. Null for more units than were asked for, or for an unknown sender.</summary>
    public BXGiftRequest? Answer(HV_Item giftItem)
    {
        var gift = new HV_GiftData(giftItem).ToBackend();
        if (id == "" || user is not { userName.Length: > 0 } || giftItem.quantity < 1 || giftItem.quantity > quantity || gift is null)
            return null;

        return new(id) { sender = new("username", user.userName), items = [gift] };
    }
}
